#include "features/exchange/ExchangeCountConfirmPopup.h"

#include "master/items/ExchangeMaster.h"

REGISTER_COMPONENT(ExchangeCountConfirmPopup, QZVPopupContentBase);

Task<bool> ExchangeCountConfirmPopup::ShowAsync(const ExchangeItemMaster* master, int exchangeCount)
{
    return _answer.AfterAsync(OpenAsync(master, exchangeCount));
}

Task<> ExchangeCountConfirmPopup::OpenAsync(const ExchangeItemMaster* master, int exchangeCount)
{
    const bool isVote = master->Exchange()->IsPollingPlace;
    SetTitle(isVote ? CommonTextType::VoteNumberConfirm : CommonTextType::ExchangeNumberConfirm);
    ShowOffer(master, isVote ? CommonTextType::PleaseConfirmVoteNumber : CommonTextType::PleaseConfirmExchangeNumber);
    _exchangeNum->SetText(Format("{0} <size=54>{1}</size>",
                                 GetText(isVote ? CommonTextType::VoteNumber : CommonTextType::ExchangeNumber),
                                 exchangeCount));
    ShowPrice(master, exchangeCount);

    co_await AddCancelButtonAsync();
    co_await AddButtonAsync("OK", [this] { _answer.Give(true); });
    co_await ShowAsync();
}
