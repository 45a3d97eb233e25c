#pragma once

#include "features/club/customize/ClubEditSceneBase.h"

class ClubUpgradeItemListView;

// The screen on which the player upgrades club items, spot by spot.
class ClubUpgradeItemPresenter : public ClubEditSceneBase {
public:
    // When no item can be upgraded, the player is told so, and the screen does not open: the task ends as cancelled.
    Task<> InitializeAsync() override;

private:
    Wired<ClubUpgradeItemListView> _itemList{this, "_itemList"};
};
