#include "features/events/poker/EventPokerCardCheckPopup.h"

#include "features/events/poker/TrumpCard.h"
#include "framework/appbase/TipsPopUp.h"
#include "master/events/EventMaster.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(EventPokerCardCheckPopup, QZVPopupContentBase);

Task<> EventPokerCardCheckPopup::ShowAsync(const EventMaster* currentEvent, Shared::Services::EventPokerData data)
{
    SetTitle(CommonTextType::CardCheck);
    _point->SetNumber(data.TotalPoint);
    ShowTexture(currentEvent->GetTitleLogoAsync(), _logo);
    OnPress(this, _tableButton, [] { return EventPokerHandTipsPopup::ShowPopupAsync(); });
    TrumpCard::ShowHand(_cards, data.DrawCards);
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}

Task<> EventPokerHandTipsPopup::ShowPopupAsync()
{
    return TipsPopUp::ShowAsync(CommonTextType::PokerRoleList, "ondemand/event/poker_role_List_{0:00}.jpg");
}
