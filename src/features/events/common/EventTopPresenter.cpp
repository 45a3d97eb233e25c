#include "features/events/common/EventTopPresenter.h"

#include "app/header/BackButtonModule.h"
#include "app/links/DeepLinkManager.h"
#include "app/links/LinkTargets.h"
#include "assets/bundles/AssetBundleAssetLoader.h"
#include "assets/sound/SoundExtensions.h"
#include "core/Strings.h"
#include "features/events/EventKind.h"
#include "features/events/EventNextEpisodeView.h"
#include "features/events/EventNextRewardView.h"
#include "features/events/common/EventCommonButtonsView.h"
#include "features/events/common/EventEndedPopup.h"
#include "features/events/common/EventInfoView.h"
#include "features/events/common/EventTipsSaveData.h"
#include "features/events/ranking/EventRankingPresenter.h"
#include "features/events/rewards/EventRewardsPresenter.h"
#include "framework/appbase/TipsPopUp.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/EventMaster.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "shared/api/IEventService.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/DateTimeHelper.h"

using namespace Shared::Services;
using Shared::Objects::EventRank;

class LiveModeSelectPresenter;

REGISTER_COMPONENT(EventTopPresenter, EventSceneBase);

Task<> EventTopPresenter::InitializeAsync(const EventMaster* master)
{
    _master = master;
    if (!master) {
        co_await EventEndedPopup::ShowAndLeaveAsync(nullptr);
        co_await CancelHere();
    }
    LoadDecorationAsync().Forget();
    SoundExtensions::AddSE(_backButtonModule->OnClickInScene(), OutgameSE::PrevButton).Add(this, [] {
        SceneManager::BackToAsync<LiveModeSelectPresenter>().Forget();
    });

    const auto addStocks = [](const EventInfo& info) { Player::UpdateStocks(info.AffectedStocks); };
    _data = co_await OrLeaveEventAsync(Merged(ApiClient::Create<IEventService>().GetInfoAsync(master->Id), addStocks),
                                       master);
    SetData(_data.EventData ? _data.EventData->Ranks : EventRanks());
}

static std::optional<int> RankOf(const EventRank* mine)
{
    return mine ? std::optional(mine->Rank) : std::nullopt;
}

void EventTopPresenter::SetData(EventRanks myRankings)
{
    LatestRanks()[_master->Id] = myRankings;
    ListenToButtons();
    const EventAggregationBaseMaster* aggregation = _master->GetAggregation(EventAggregationType::MainAddPoint);
    const EventRank* mine = myRankings.Find({aggregation->Id, EventRank::MainNumber});
    const int points = mine ? mine->Point : 0;
    _infoView->SetData(_master, points, RankOf(mine));

    ShowLimitedRank(myRankings);
    _nextRewardView->SetData(aggregation, points);
    _nextEpisodeView->SetData(_master, points);
    _buttons->Initialize(_master);
}

void EventTopPresenter::ListenToButtons()
{
    SoundExtensions::AddSE(_infoView->OnClickExplainButton()).Add(this, [this] { ShowTipsAsync(false).Forget(); });
    SoundExtensions::AddSE(_infoView->OnClickRewardsButton()).Add(this, [master = _master] {
        SceneManager::LoadSceneAsync<EventRewardsPresenter>([master](Ref<EventRewardsPresenter> screen) {
            return screen->InitializeAsync(master, LatestRanks()[master->Id]);
        }).Forget();
    });
    SoundExtensions::AddSE(_infoView->OnClickRankingButton()).Add(this, [master = _master] {
        if (!EventEndedPopup::ShowIfCounting(master))
            EventRankingPresenter::Load(master, 0);
    });
}

// Shows the player's rank in a ranking that covers only a part of the event. If there are several such rankings, shows
// the rank in the latest one.
void EventTopPresenter::ShowLimitedRank(const EventRanks& myRankings)
{
    const auto* limited = EventAggregationBaseMaster::LastOrDefault([this](const EventAggregationBaseMaster* row) {
        return row->EventPrimaryKey == _master->Id
               && (row->AggregationType == EventAggregationType::DailyAddPoint
                   || row->AggregationType == EventAggregationType::CommonAddPoint)
               && row->StartDate() <= DateTimeHelper::Now();
    });
    if (limited)
        _infoView->ShowLimitedRank(RankOf(FindRank(myRankings, limited->Id)), limited->GetName());
}

Task<> EventTopPresenter::LoadDecorationAsync()
{
    if (_master->TopPrefabPath.empty())
        co_return;
    const Template<> things = co_await AssetBundleAssetLoader::Instance()->LoadAsync(_master->TopPrefabPath);
    if (!things)
        co_return;
    // The root of the template only groups the decorations. Each of them is moved in front of the rest of the screen or
    // behind it, and the root is removed.
    const Ref<Node> holder = Instantiate(things, _backDecoration);
    for (const Ref<Node>& thing : std::vector(holder->Children())) {
        const bool isInFront = ToLower(thing->Name()).contains("front");
        thing->SetParent(isInFront ? _frontDecoration : _backDecoration);
    }
    Destroy(holder);
}

Task<> EventTopPresenter::OpenAsync()
{
    const EventKind& kind = EventKind::Of(_master);
    const bool isOpen = kind.IsOpen(_master);
    _eventFinished->SetActive(!isOpen);
    if (!isOpen) {
        const auto whatNow =
            _master->IsCountingTerm() ? CommonTextType::PleaseWaitForResult : CommonTextType::PleaseWaitForTheNextTime;
        _eventFinishedMessage->SetText(GetText(CommonTextType::EventEnded) + "\n" + GetText(whatNow));
    } else if (_data.EventData) {
        kind.SetUpTopAsync({_master, _data, _buttons}).Forget();
    }
    return EventSceneBase::OpenAsync();
}

Task<> EventTopPresenter::FinishOpenAsync()
{
    if (EventTipsSaveData tips = EventTipsSaveData::Load(); !tips.IsDisplayed(_master->Id)) {
        co_await ShowTipsAsync(true);
        tips.SetDisplayed(_master->Id);
    }
    if (_data.EventData)
        co_await TellPointRewardsAsync(_data.EventData->Ranks, _data.LastRewardRequiredPoints);
    DeepLinkManager::SetEnabled(true);
    co_await EventSceneBase::FinishOpenAsync();
}

Task<> EventTopPresenter::ShowTipsAsync(bool forceRead) const
{
    return TipsPopUp::ShowAsync(CommonTextType::HowToPlay, _master->GetTipsPath(), forceRead);
}

namespace {

// The link scene:EventTop[,EVENT] opens this screen. EVENT is the event's id. Without an id, the current event is
// shown.
const SceneLink eventTopLink("EventTop", [](const LinkItems& items) {
    const auto id = items.Number(1);
    const EventMaster* event = id ? EventMaster::Get(*id) : EventMaster::GetCurrent();
    return SceneLink::With<EventTopPresenter>([event](auto screen) { return screen->InitializeAsync(event); });
});

class EventTopDebugStarter : public DebugStarterBase<EventTopPresenter> {
    Task<> InitializeAsync(Ref<EventTopPresenter> screen) override
    {
        const EventMaster* event = EventMaster::GetCurrent();
        if (EventTipsSaveData tips = EventTipsSaveData::Load(); event && !tips.IsDisplayed(event->Id))
            tips.SetDisplayed(event->Id);
        return screen->InitializeAsync(event);
    }
};

} // namespace

REGISTER_COMPONENT(EventTopDebugStarter);
