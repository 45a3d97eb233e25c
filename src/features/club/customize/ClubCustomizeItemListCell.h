#pragma once

#include "features/club/customize/ClubCustomizeModel.h"
#include "features/club/items/ClubItemView.h"
#include "ui/lists/SelectableListItemViewBase.h"

// An item that fits the selected spot. The item that is placed on this spot has a frame. Holding the cell opens the
// item's details.
class ClubCustomizeItemListCell
    : public SelectableListItemViewBase<ClubItemView::Item, std::shared_ptr<ClubCustomizeModel>> {
public:
    void UpdateData(const ClubItemView::Item& item) override;

private:
    Wired<ClubItemView> _itemView{this, "_itemView"};
    Wired<Node> _selectedFrame{this, "_selectedFrame"};
    Wired<Node> _forSale{this, "_forSale"};
};
