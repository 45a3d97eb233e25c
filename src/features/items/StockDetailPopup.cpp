#include "features/items/StockDetailPopup.h"

#include "features/items/RandomStockListPopup.h"
#include "framework/popup/OpenPopup.h"
#include "master/cards/CardMaster.h"
#include "master/gacha/GachaTableMaster.h"
#include "master/items/StockMaster.h"
#include "shared/Player.h"
#include "ui/items/StockIcon.h"

REGISTER_COMPONENT(StockDetailPopup, QZVPopupContentBase);

Task<> StockDetailPopup::ShowAsync(const StockMaster* stock)
{
    SetTitle(stock->Name);
    _icon->SetIconAsync(stock->Id, false).Forget();
    _summary->SetText(stock->Summary);
    // For free diamonds, GetStockNumOnConsume() adds the paid diamonds, so that the popup shows the same sum as the
    // header. For paid diamonds, it returns only the paid ones.
    _currentNum->SetAmount(StockMaster::IsDiamond(stock->Id) ? stock->GetStockNumOnConsume()
                                                             : Player::GetStockNum(stock->Id));
    co_await AddCloseButtonAsync();

    if (stock->Category == StockCategory::Random) {
        HideCurrentNum();
        co_await AddButtonAsync(CommonTextType::ContentConfirm,
                                [stock] { return OpenPopupAsync<RandomStockListPopup>(stock); });
    }
    co_await ShowAsync();
}

Task<> StockDetailPopup::ShowAsync(const GachaRouletteMaster* roulette, int totalSteps)
{
    SetTitle(roulette->GetName());
    _icon->SetIconAsync(roulette, totalSteps, false).Forget();
    _summary->SetText(roulette->GetDescription(totalSteps));
    HideCurrentNum();
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}

Task<> StockDetailPopup::ShowCardStackAsync(const CardMaster* card)
{
    SetTitle(card->GetCardStackItemName());
    _icon->SetIconAsync(card->Id, false, RewardCategory::DuplicateCard).Forget();
    _summary->SetText(Format(CommonTextType::CardStackItemDescription, card->CardName, card->Character()->FullName));
    _currentNum->SetNumber(Shared::Objects::Card{.Id = card->Id}.DuplicateCardCount());
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}

void StockDetailPopup::HideCurrentNum()
{
    _currentNum->GetNode()->Parent()->SetActive(false);
}
