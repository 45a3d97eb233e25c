#pragma once

#include "engine/text/Label.h"
#include "ui/items/RewardIcon.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

// A present: with the button that claims it, or with the day on which it was claimed or will arrive.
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
    // The button lies in it.
    Wired<Node> _dateArea{this, "_dateArea"};
    Wired<Node> _receivedDateArea{this, "_receivedDateArea"};
    // What the layout writes into _receivedTitleText.
    std::optional<std::string> _receivedTitle;
};

class PresentListView : public SelectableVerticalGridListManager<PresentListCell, Shared::Objects::Present> {};
