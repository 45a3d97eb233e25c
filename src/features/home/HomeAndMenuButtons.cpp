#include "features/home/HomeAndMenuButtons.h"

#include "app/tutorial/TutorialNavigator.h"
#include "features/exchange/ExchangeShopListSaveData.h"
#include "features/gacha/GachaSaveData.h"
#include "features/map/MapModel.h"
#include "features/options/sounds/LiveSEPackSaveData.h"
#include "features/shop/DiamondShopSaveData.h"
#include "features/story/select/StoryTopPresenter.h"
#include "features/tower/TowerSelectSaveData.h"
#include "master/episodes/ChapterMasters.h"
#include "master/events/EventMaster.h"
#include "master/system/GameDay.h"
#include "shared/Player.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/services/HomeRecords.h"

using Shared::Objects::TutorialPhase;

REGISTER_COMPONENT(HomeAndMenuButtons);

namespace {

// A row or a note of this device that is broken takes one badge with it, and no more.
void ShowIf(Ref<Node> badge, FunctionRef<bool()> isNew)
{
    badge->SetActive(false);
    RunGuarded([&] { badge->SetActive(isNew()); });
}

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
    ShowIf(_liveNewBadge, [&] { return counts(Event) || TowerSelectSaveData::Load().AnyUnchecked(); });
    ShowIf(_unitNewBadge, [] {
        return StoryTopPresenter::HasNewEpisode()
               || IChapterSelectableEpisodeMasterExtensions::HasNewEpisode(CharacterEpisodeMaster::GetValidList());
    });
    ShowIf(_gachaNewBadge, [] { return GachaSaveData::Load().HasNewGacha(); });
    ShowIf(_mapNewBadge, [] { return MapModel::Instance()->HasNew(); });
    ShowIf(_clubNewBadge, [&] { return counts(GuestBook) || LiveSEPackSaveData::Load().HasNewLiveSEPack(); });
    ShowIf(_exchangeShopNewBadge, [] { return ExchangeShopListSaveData::Load().AnyUnchecked(); });
    ShowIf(_diamondShopNewBadge, [] { return DiamondShopSaveData::Load().HasNewProductItem(); });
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
