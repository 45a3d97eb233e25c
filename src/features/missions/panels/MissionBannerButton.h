#pragma once

#include "engine/widgets/Button.h"
#include "ui/paging/MultiPageSelectorCell.h"

struct MissionGroupMaster;

namespace Engine {
class Label;
class TextureImage;
} // namespace Engine

// One banner of a mission group. It stands for all panels of `Group` whose BannerGroup is the same as in this struct.
struct MissionBanner {
    const MissionGroupMaster* Group = nullptr;
    int BannerGroup = 0;
};

class MissionBannerButton : public MultiPageSelectorCell<MissionBanner> {
public:
    Event<>& OnClick() override { return _button->OnClick; }
    void UpdateContent(const MissionBanner& banner, bool isSelected) override;

private:
    Wired<TextureImage> _banner{this, "_banner"};
    Wired<Label> _openPeriod{this, "_openPeriod"};
    Wired<Button> _button{this, "_button"};
    Wired<Node> _activeFrame{this, "_activeFrame"};
    Wired<Node> _inactiveFrame{this, "_inactiveFrame"};
    Wired<Node> _inactiveCover{this, "_inactiveCover"};
};
