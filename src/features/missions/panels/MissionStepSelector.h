#pragma once

#include "ui/paging/MultiPageSelector.h"

struct MissionPanelMaster;

namespace Engine {
class Label;
}

class MissionStepButton : public MultiPageSelectorCell<const MissionPanelMaster*> {
public:
    Event<>& OnClick() override { return _button->OnClick; }
    void UpdateContent(const MissionPanelMaster* const& panel, bool isSelected) override;

private:
    Wired<Button> _button{this, "_button"};
    Wired<Label[]> _names{this, "_names"};
    Wired<Node> _activeObject{this, "_activeObject"};
};

class MissionStepSelector : public MultiPageSelector<MissionStepButton, const MissionPanelMaster*> {};
