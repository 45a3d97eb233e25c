#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/objects/Inventory.h"

class ConvertedRewardListView;

// Tells which rewards the server has turned into others, as it does with a card for which there is no room.
class ConvertedRewardsPopup : public QZVPopupContentBase {
public:
    // A reward that became several stands only beside the first of them.
    struct Row {
        std::optional<Shared::Objects::Reward> Before;
        Shared::Objects::Reward After;
    };

    // Done when it has closed, and at once when the inventory tells of no conversion.
    static Task<> ShowAsync(std::shared_ptr<Shared::Objects::Inventory> inventory, bool ignoreCard = false);
    // Done when it has opened.
    Task<> ShowAsync(std::vector<Row> rows);

private:
    using QZVPopupContentBase::ShowAsync;

    Wired<Button> _helpButton{this, "_helpButton"};
    Wired<ConvertedRewardListView> _listView{this, "_listView"};
};
