#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/objects/Inventory.h"

class ConvertedRewardListView;

// Shows which rewards the server has converted into others. For example, a card is converted if the player cannot hold
// another copy of it.
class ConvertedRewardsPopup : public QZVPopupContentBase {
public:
    // A row of the list. A reward that was converted into several others has a row for each, and `Before` is set only
    // in the first of them.
    struct Row {
        std::optional<Shared::Objects::Reward> Before;
        Shared::Objects::Reward After;
    };

    // Completes when the popup has closed. If there are no conversions to show, it completes at once, without a popup.
    // With `ignoreCard`, the conversions of cards are left out.
    static Task<> ShowAsync(std::shared_ptr<Shared::Objects::Inventory> inventory, bool ignoreCard = false);
    // Completes when the popup is open.
    Task<> ShowAsync(std::vector<Row> rows);

private:
    using QZVPopupContentBase::ShowAsync;

    Wired<Button> _helpButton{this, "_helpButton"};
    Wired<ConvertedRewardListView> _listView{this, "_listView"};
};
