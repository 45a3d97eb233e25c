#include "features/items/StockDetailPopup.h"
#include "framework/popup/PopupCreator.h"
#include "ui/items/ItemDetails.h"

namespace {

Task<> ShowStockAsync(const StockMaster* stock)
{
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<StockDetailPopup>();
    co_await popup->ShowAsync(stock);
}

Task<> ShowRouletteSlotAsync(const GachaRouletteMaster* slot, int totalSteps)
{
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<StockDetailPopup>();
    co_await popup->ShowAsync(slot, totalSteps);
}

Task<> ShowCardStackAsync(const CardMaster* card)
{
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<StockDetailPopup>();
    co_await popup->ShowCardStackAsync(card);
}

const HookUp stockDetail(ItemDetails::ShowStockAsync, ShowStockAsync);
const HookUp rouletteSlotDetail(ItemDetails::ShowRouletteSlotAsync, ShowRouletteSlotAsync);
const HookUp cardStackDetail(ItemDetails::ShowCardStackAsync, ShowCardStackAsync);

} // namespace
