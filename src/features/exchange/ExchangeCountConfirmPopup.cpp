#include "features/exchange/ExchangeCountConfirmPopup.h"

#include "master/items/ExchangeMaster.h"
#include "master/items/StockMaster.h"
#include "shared/Player.h"

REGISTER_COMPONENT(ExchangeCountConfirmPopup, QZVPopupContentBase);

// Returns a warning for each substitute that the exchange would spend. A substitute is spent when a stock runs out. For
// example, paid diamonds replace free ones.
static std::string StandInsFor(const ExchangeItemMaster* offer, int count)
{
    std::string text;
    for (const auto& [stockId, amount] : offer->GetRequiredStocks()) {
        const auto standIn = StockMaster::NextConsumeStockIds.find(stockId);
        if (standIn != StockMaster::NextConsumeStockIds.end() && Player::GetStockNum(stockId) < amount * count)
            text += Format(CommonTextType::CardStackCommonStockConfirm, StockMaster::Get(standIn->second)->Name);
    }
    return text;
}

Task<bool> ExchangeCountConfirmPopup::ShowAsync(const ExchangeItemMaster* master, int exchangeCount)
{
    return _answer.WhenClosedAsync(OpenAsync(master, exchangeCount));
}

Task<> ExchangeCountConfirmPopup::OpenAsync(const ExchangeItemMaster* master, int exchangeCount)
{
    const bool isVote = master->Exchange()->IsPollingPlace;
    SetTitle(isVote ? CommonTextType::VoteNumberConfirm : CommonTextType::ExchangeNumberConfirm);
    ShowOffer(master, isVote ? CommonTextType::PleaseConfirmVoteNumber : CommonTextType::PleaseConfirmExchangeNumber);
    _exchangeNum->SetText(Format("{0} <size=54>{1}</size>",
                                 GetText(isVote ? CommonTextType::VoteNumber : CommonTextType::ExchangeNumber),
                                 exchangeCount)
                          + StandInsFor(master, exchangeCount));
    ShowPrice(master, exchangeCount);

    co_await AddCancelButtonAsync();
    co_await AddButtonAsync("OK", [this] { _answer.Give(true); });
    co_await ShowAsync();
}
