#pragma once

#include "features/club/customize/ClubCustomizeItemListCell.h"
#include "ui/lists/SelectableHorizontalGridListManager.h"

class ClubCustomizeSpotCell;

// The items for one spot, below tabs for the kinds of spots and for the spots of the chosen kind.
class ClubCustomizeItemListView
    : public SelectableHorizontalGridListManager<ClubCustomizeItemListCell, ClubItemView::Item,
                                                 std::shared_ptr<ClubCustomizeModel>> {
public:
    void Initialize(std::shared_ptr<ClubCustomizeModel> model);
    void UpdateView();

private:
    Wired<ClubCustomizeSpotCell> _categoryCellBase{this, "_categoryCellBase"};
    Wired<ClubCustomizeSpotCell> _spotCellBase{this, "_spotCellBase"};
    std::map<ClubItemSpotCategory, Ref<ClubCustomizeSpotCell>> _categoryCells;
    std::map<const ClubItemSpotMaster*, Ref<ClubCustomizeSpotCell>> _spotCells;
    // Each spot keeps the place to which its items were scrolled.
    std::function<void(std::vector<ClubItemView::Item>, const ClubItemSpotMaster*)> _refill;
};
