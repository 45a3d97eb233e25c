#include "app/home/HomeAndMenuButtons.h"

#include "app/home/HomeShare.h"
#include "app/tutorial/TutorialNavigator.h"
#include "master/events/EventMaster.h"
#include "master/system/GameDay.h"
#include "shared/Player.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/services/HomeRecords.h"

using Shared::Objects::TutorialPhase;

REGISTER_COMPONENT(HomeAndMenuButtons);

namespace {

bool IsLastDayOf(const EventMaster* event)
{
    return StartOfGameDay(DateTimeHelper::Now()) == StartOfGameDay(event->ReceptionCloseDate);
}

} // namespace

void HomeAndMenuButtons::OnWake()
{
    if (!_liveImage)
        return;
    const EventMaster* event = EventMaster::GetWithinAggregation();
    _liveImage->SetPicture(event ? _eventTermLiveSprite : _normalLiveSprite);
    _eventTermText->SetActive(event && !IsLastDayOf(event));
    _eventLastDayText->SetActive(event && IsLastDayOf(event));
}

void HomeAndMenuButtons::SetBadge(const HomeNotifications& notifications)
{
    using enum Shared::Services::HomeNotificationType;
    const auto counts = [&](auto type) { return CountOf(notifications, type) > 0; };
    _questNewBadge->SetActive(counts(Quest));
    _gachaFreeBadge->SetActive(counts(FreeGacha));
    _missionNewBadge->SetActive(counts(Mission));
    _liveNewBadge->SetActive(counts(Event) || HomeShare::IsMarked(HomeWay::Live));
    _unitNewBadge->SetActive(HomeShare::IsMarked(HomeWay::Unit));
    _gachaNewBadge->SetActive(HomeShare::IsMarked(HomeWay::Gacha));
    _mapNewBadge->SetActive(HomeShare::IsMarked(HomeWay::Map));
    _clubNewBadge->SetActive(counts(GuestBook) || HomeShare::IsMarked(HomeWay::Club));
    _exchangeShopNewBadge->SetActive(HomeShare::IsMarked(HomeWay::ExchangeShop));
    _diamondShopNewBadge->SetActive(HomeShare::IsMarked(HomeWay::DiamondShop));
}

void HomeAndMenuButtons::ShowTutorialNavigator()
{
    using enum TutorialPhase;
    const TutorialPhase phase = Player::Data->TutorialPhase;
    if (phase == FinishAssistOption)
        PointAt(_unitButton);
    else if (phase == FinishCardUpgrade || phase == FinishUnitStory || phase == FinishGacha)
        PointAt(_missionButton);
}

void HomeAndMenuButtons::PointAt(Ref<Button> button)
{
    TutorialNavigator::Show(button, {}, TutorialNavigator::DefaultMargin, /*isCircle*/ true);
    _tutorialBlocker->SetParent(button->GetNode());
    _tutorialBlocker->GetRect()->SetLocalPosition({});
    _tutorialBlocker->SetActive(true);
}
