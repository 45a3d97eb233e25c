#include "features/club/customize/ClubCustomizeItemListCell.h"

REGISTER_COMPONENT(ClubCustomizeItemListCell);

void ClubCustomizeItemListCell::UpdateData(const ClubItemView::Item& item)
{
    const bool isSet = item->Id == Context->SelectedSpotCurrentItemId();
    _itemView->SetDataAsync(item, {.RunsName = isSet}).Forget();
    _selectedFrame->SetActive(isSet);
    _forSale->SetActive(item->Level == 0);
}
