#include "features/music/prepare/LiveModeSelectPresenter.h"

#include "app/header/MenuButtonModule.h"
#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "assets/sound/SoundExtensions.h"
#include "engine/tasks/Waits.h"
#include "engine/text/Label.h"
#include "features/events/EventKind.h"
#include "features/navigator/CharacterModule.h"
#include "features/tower/TowerSelectSaveData.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/ui/OnPress.h"
#include "master/events/EventMaster.h"
#include "shared/services/HomeRecords.h"
#include "ui/effects/TextureExtensions.h"

class LiveModeSelectDebugStarter : public DebugStarterBase<LiveModeSelectPresenter> {};

REGISTER_COMPONENT(LiveModeSelectDebugStarter);
REGISTER_COMPONENT(LiveModeSelectPresenter, StandardSceneBase);

static const SceneLink liveModeSelectLink("LiveModeSelect");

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
    OnPress(this, _eventTopButton, [event] { return event->LoadTopSceneAsync(); });
    const bool isPlayed = event->IsOpeningTerm();
    _eventOpeningPeriodText->SetText(event->GetEndDateInfo());
    _eventExpUpBalloon->SetActive(isPlayed && event->Id == EventWithMoreExperience);
    _eventAggregationOrResultText->SetActive(!isPlayed);
    _eventAggregationOrResultText->SetText(
        GetText(event->IsResultTerm() ? CommonTextType::ResultAnnouncement : CommonTextType::UnderTallying));
    ShowTexture(event->GetBackgroundPath(), _eventBackground);
    ShowTexture(event->GetTitleLogoAsync(), _eventLogo, LoadingLook::Transparent);
    return isPlayed ? OfferEventLivesAsync(event) : Task<>();
}

Task<> LiveModeSelectPresenter::OfferEventLivesAsync(const EventMaster* event)
{
    const int kind = std::to_underlying(event->Type);
    const bool hasOwnButtons = kind < _eventPlayButtons.Count() && _eventPlayButtons[kind];
    const Ref<Node> buttons = _eventPlayButtons[hasOwnButtons ? kind : 0];
    buttons->SetActive(true);
    return EventKind::Of(event).SetUpLiveButtonsAsync(event, buttons);
}

Task<> LiveModeSelectPresenter::AppearAsync()
{
    constexpr float SecondsBetweenParts = 0.1f;
    for (const Ref<Node>& target : _animationTargets) {
        co_await Delay(SecondsBetweenParts);
        target->SetActive(true);
    }
}
