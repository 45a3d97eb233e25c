#include "features/items/StockDetailPopup.h"
#include "framework/popup/OpenPopup.h"
#include "ui/items/ItemDetails.h"

namespace {

Task<> ShowCardStackAsync(const CardMaster* card)
{
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<StockDetailPopup>();
    co_await popup->ShowCardStackAsync(card);
}

const HookUp stockDetail(ItemDetails::ShowStockAsync, OpenPopupAsync<StockDetailPopup>);
const HookUp rouletteSlotDetail(ItemDetails::ShowRouletteSlotAsync, OpenPopupAsync<StockDetailPopup>);
const HookUp cardStackDetail(ItemDetails::ShowCardStackAsync, ShowCardStackAsync);

} // namespace
