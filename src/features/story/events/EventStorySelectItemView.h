#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "ui/lists/SelectableListItemViewBase.h"

struct EventMaster;

// One past event in the list. It cannot be pressed before the date on which its story opens.
class EventStorySelectItemView : public SelectableListItemViewBase<const EventMaster*> {
public:
    void UpdateData(const EventMaster* const& event) override;
    Event<>& OnSelected() override { return _selectButton->OnClick; }

    const EventMaster* Master() const { return _master; }

private:
    Wired<Button> _selectButton{this, "_selectButton"};
    Wired<TextureImage> _banner{this, "_banner"};
    Wired<Label> _termText{this, "_termText"};
    Wired<Label> _unlockDateText{this, "_unlockDateText"};
    Wired<Node> _newBadge{this, "_newBadge"};
    const EventMaster* _master = nullptr;
};
