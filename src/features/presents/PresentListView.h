#pragma once

#include "engine/text/Label.h"
#include "ui/items/RewardIcon.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

// One present, with a button to claim it, or with the date on which it was claimed or will be delivered.
class PresentListCell : public SelectableListItemViewBase<Shared::Objects::Present> {
public:
    void UpdateData(const Shared::Objects::Present& present) override;

private:
    Wired<Label> _titleText{this, "_titleText"};
    Wired<Label> _messageText{this, "_messageText"};
    Wired<RewardIcon> _rewardIcon{this, "_rewardIcon"};
    Wired<Label> _createdText{this, "_createdText"};
    Wired<Label> _receivedText{this, "_receivedText"};
    Wired<Label> _receivedTitleText{this, "_receivedTitleText"};
    Wired<Label> _expireText{this, "_expireText"};
    // Contains the dates of a present that can be claimed, and the button to claim it.
    Wired<Node> _dateArea{this, "_dateArea"};
    Wired<Node> _receivedDateArea{this, "_receivedDateArea"};
    // The text that _receivedTitleText has in the layout. It is kept because the cell replaces it for presents that
    // will be delivered later.
    std::optional<std::string> _receivedTitle;
};

class PresentListView : public SelectableVerticalGridListManager<PresentListCell, Shared::Objects::Present> {};
