#include "features/club/items/ClubItemListPopUpItemCell.h"

#include "master/club/ClubItemMaster.h"

REGISTER_COMPONENT(ClubItemListPopUpItemCell);

Task<> ClubItemListPopUpItemCell::SetDataAsync(int spotId, ClubItemView::Item item)
{
    _spotName->SetText(ClubItemSpotMaster::Get(spotId)->Name);
    return _itemView->SetDataAsync(std::move(item), {.RunsName = true});
}
