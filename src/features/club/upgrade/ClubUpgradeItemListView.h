#pragma once

#include "features/club/customize/ClubCustomizeItemListCell.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

class ClubCustomizeSpotCell;

// Lists the items that can be upgraded. Above the list is a tab for each spot that has such items.
class ClubUpgradeItemListView : public SelectableVerticalGridListManager<ClubCustomizeItemListCell, ClubItemView::Item,
                                                                         std::shared_ptr<ClubCustomizeModel>> {
public:
    static bool CanUpgrade(const ClubItemSpotMaster* spot);

    void Initialize(std::shared_ptr<ClubCustomizeModel> model);
    void UpdateView();

private:
    Wired<ClubCustomizeSpotCell> _spotCellBase{this, "_spotCellBase"};
    std::map<const ClubItemSpotMaster*, Ref<ClubCustomizeSpotCell>> _spotCells;
    std::function<void(std::vector<ClubItemView::Item>, const ClubItemSpotMaster*)> _refill;
};
