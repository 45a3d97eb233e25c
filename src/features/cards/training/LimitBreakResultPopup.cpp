#include "features/cards/training/LimitBreakResultPopup.h"

#include "master/cards/CardMaster.h"
#include "ui/cards/CardIcon.h"
#include "ui/cards/CardParameterView.h"

REGISTER_COMPONENT(LimitBreakResultPopup, QZVPopupContentBase);

using Shared::Objects::Card;

Task<bool> LimitBreakResultPopup::ShowAsync(Card cardBefore, Card cardAfter)
{
    return _answer.WhenClosedAsync(OpenAsync(std::move(cardBefore), std::move(cardAfter)));
}

Task<> LimitBreakResultPopup::OpenAsync(Card cardBefore, Card cardAfter)
{
    SetTitle(CommonTextType::LimitBreakResult);
    _cardIcon->SetDataAsync(std::make_shared<Card>(cardAfter)).Forget();
    _message->SetText(Format(CommonTextType::ParameterUp, cardAfter.Master()->GetCardAndCharacterName()));
    _beforeMaxLevel->SetNumber(cardBefore.MaxLevel());
    _afterMaxLevel->SetNumber(cardAfter.MaxLevel());
    _paramView->SetData(cardBefore, cardAfter);

    co_await AddCloseButtonAsync();
    co_await AddButtonAsync(CommonTextType::Training, [this] { _answer.Give(true); });
    co_await ShowAsync();
}
