#include "app/home/HomeAndMenuButtons.h"

#include "app/home/HomeNews.h"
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
    _liveNewBadge->SetActive(counts(Event) || HomeNews::IsMarked(HomeButton::Live));
    _unitNewBadge->SetActive(HomeNews::IsMarked(HomeButton::Unit));
    _gachaNewBadge->SetActive(HomeNews::IsMarked(HomeButton::Gacha));
    _mapNewBadge->SetActive(HomeNews::IsMarked(HomeButton::Map));
    _clubNewBadge->SetActive(counts(GuestBook) || HomeNews::IsMarked(HomeButton::Club));
    _exchangeShopNewBadge->SetActive(HomeNews::IsMarked(HomeButton::ExchangeShop));
    _diamondShopNewBadge->SetActive(HomeNews::IsMarked(HomeButton::DiamondShop));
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
