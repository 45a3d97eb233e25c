#pragma once

#include "features/club/items/ClubItemView.h"

// A spot of the club, with the item that is placed there.
class ClubItemListPopUpItemCell : public Component {
public:
    Task<> SetDataAsync(int spotId, ClubItemView::Item item);

private:
    Wired<ClubItemView> _itemView{this, "_itemView"};
    Wired<Label> _spotName{this, "_spotName"};
};
