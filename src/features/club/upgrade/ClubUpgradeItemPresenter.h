#pragma once

#include "features/club/customize/ClubEditSceneBase.h"

class ClubUpgradeItemListView;

// Raises the player's club items, spot by spot.
class ClubUpgradeItemPresenter : public ClubEditSceneBase {
public:
    // Ends as cancelled when no item can be raised: then the player is told, and stays where they are.
    Task<> InitializeAsync() override;

private:
    Wired<ClubUpgradeItemListView> _itemList{this, "_itemList"};
};
