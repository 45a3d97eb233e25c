#include "features/music/prepare/LiveModeSelectPresenter.h"

#include "app/header/MenuButtonModule.h"
#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "assets/caches/TextureCache.h"
#include "assets/sound/BGMAttribute.h"
#include "assets/sound/SoundExtensions.h"
#include "engine/tasks/Waits.h"
#include "engine/text/Label.h"
#include "features/events/EventTermFilters.h"
#include "features/events/medley/EventMedleyButtons.h"
#include "features/events/raid/RaidBossSelectPresenter.h"
#include "features/home/navigator/CharacterModule.h"
#include "features/multi/rooms/MultiRoomSelectPresenter.h"
#include "features/tower/TowerSelectSaveData.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/ui/OnPress.h"
#include "master/events/EventMaster.h"
#include "shared/services/HomeRecords.h"
#include "ui/effects/TextureExtensions.h"

class LiveModeSelectDebugStarter : public DebugStarterBase<LiveModeSelectPresenter> {};

REGISTER_COMPONENT(LiveModeSelectDebugStarter);
// The music ends a preview that the song list has left sounding.
REGISTER_COMPONENT(LiveModeSelectPresenter, StandardSceneBase).Mark(BGMAttribute{"bgm_0001"});

// A poker's and a slot machine's event count every live.
static void OpenLives(const EventMaster* event, bool isMulti)
{
    switch (event->Type) {
    case EventType::Bingo:
        return MultiRoomSelectPresenter::Load(LiveType::SingleBattle, event);
    case EventType::Raid:
        return RaidBossSelectPresenter::Load(event, isMulti);
    default:
        SceneLink::Open(LinkItems("SingleMusicSelect"));
    }
}

Task<> LiveModeSelectPresenter::InitializeAsync()
{
    _titleHeaderModule->UpdateData(CommonTextType::Live, CommonTextType::LiveSelect);
    for (const Ref<Node>& target : _animationTargets)
        target->SetActive(false);
    _eventNewBadge->SetActive(CountOf(MenuButtonModule::Notifications(), Shared::Services::HomeNotificationType::Event)
                              > 0);
    _towerNewBadge->SetActive(TowerSelectSaveData::Load().AnyUnchecked());

    if (const EventMaster* event = EventMaster::GetCurrent())
        return ShowEventAsync(event);
    _animationTargets.back() = _eventClose;
    return {};
}

Task<> LiveModeSelectPresenter::OpenAsync()
{
    _characterModule->ShowRandomAsync(Live2DUIPosition::Center, true).Forget();
    return StandardSceneBase::OpenAsync();
}

Task<> LiveModeSelectPresenter::FinishOpenAsync()
{
    AppearAsync().Forget();
    return StandardSceneBase::FinishOpenAsync();
}

Task<> LiveModeSelectPresenter::ShowEventAsync(const EventMaster* event)
{
    constexpr int EventWithMoreExperience = 40;
    OnPress(this, _eventTopButton, [event] { event->LoadTopSceneAsync().Forget(); });
    const bool isPlayed = event->IsOpeningTerm();
    _eventOpeningPeriodText->SetText(event->GetEndDateInfo());
    _eventExpUpBalloon->SetActive(isPlayed && event->Id == EventWithMoreExperience);
    _eventAggregationOrResultText->SetActive(!isPlayed);
    _eventAggregationOrResultText->SetText(
        GetText(event->IsResultTerm() ? CommonTextType::ResultAnnouncement : CommonTextType::UnderTallying));
    TextureExtensions::BindAsync(TextureCache::Instance().GetOrLoadAsync(event->GetBackgroundPath()), _eventBackground)
        .Forget();
    co_await TextureExtensions::BindAsync(event->GetTitleLogoAsync(), _eventLogo);
    if (isPlayed)
        co_await OfferEventLivesAsync(event);
}

Task<> LiveModeSelectPresenter::OfferEventLivesAsync(const EventMaster* event)
{
    if (event->Type == EventType::Medley)
        return _eventMedleyButtons->RenderAsync(event);
    const Ref<Node> set = _eventPlayButtons[std::to_underlying(event->Type)];
    set->SetActive(true);
    const auto buttons = set->FindAll<Button>();
    for (std::size_t index = 0; index < buttons.size(); ++index) {
        const bool isMulti = index > 0;
        EventMasterExtensions::PointAggregateTermFilter(SoundExtensions::AddSE(buttons[index]->OnClick), event)
            .Subscribe(this, [event, isMulti] { OpenLives(event, isMulti); });
    }
    return {};
}

Task<> LiveModeSelectPresenter::AppearAsync()
{
    constexpr float SecondsBetweenParts = 0.1f;
    for (const Ref<Node>& target : _animationTargets) {
        co_await Delay(SecondsBetweenParts);
        target->SetActive(true);
    }
}
