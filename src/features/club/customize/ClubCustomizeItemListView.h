#pragma once

#include "features/club/customize/ClubCustomizeItemListCell.h"
#include "ui/lists/SelectableHorizontalGridListManager.h"

class ClubCustomizeSpotCell;

// Lists the items for the selected spot. Above the list are tabs for the kinds of spots, and tabs for the spots of the
// selected kind.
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
    // Fills the list with the items of a spot, and scrolls to where the player left that spot's list.
    std::function<void(std::vector<ClubItemView::Item>, const ClubItemSpotMaster*)> _refill;
};
