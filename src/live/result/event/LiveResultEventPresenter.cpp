#include "live/result/event/LiveResultEventPresenter.h"

#include "features/events/EventKind.h"
#include "features/events/EventNextEpisodeView.h"
#include "features/events/EventNextRewardView.h"
#include "features/events/common/EventRanks.h"
#include "features/items/ConvertedRewardsPopup.h"
#include "live/result/LiveResultCommonModule.h"
#include "live/result/LiveResultDebugStarterBase.h"
#include "live/result/event/LiveResultEventPointView.h"
#include "live/result/exp/LiveResultBoostViews.h"
#include "live/start/LiveStartInfo.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/EventMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/EnumHelper.h"

using namespace Shared::Services;
using Shared::Objects::EventDataBase;

class LiveResultEventDebugStarter : public LiveResultDebugStarterBase<LiveResultEventPresenter> {};

REGISTER_COMPONENT(LiveResultEventPresenter, LiveResultPresenterBase);
REGISTER_COMPONENT(LiveResultEventDebugStarter);

Task<> LiveResultEventPresenter::InitializeAsync(std::shared_ptr<LiveResultData> data, int eventDataIndex)
{
    _eventDataIndex = eventDataIndex;
    return InitializeAsync(std::move(data));
}

Task<> LiveResultEventPresenter::InitializeInternalAsync()
{
    if (const auto left = SceneManager::CurrentScene(); left && !left.As<LiveResultPresenterBase>())
        _animeDuration = 0;
    _commonModule->ToggleChartInfoView(false);
    _commonModule->KeepScoreRank(*_data);
    _boostView->SetData(*_data);
    _voltageBoostView->SetData(*_data);

    const EventMaster* event = EventMaster::Get(EventResponse().EventId);
    _eventCategory->SetText(EnumText(event->Type) + GetText(CommonTextType::Event));
    _eventName->SetText(event->Name);
    return {};
}

Task<> LiveResultEventPresenter::PlayAsync()
{
    const auto& response = EventResponse();
    const bool isAnimated = _animeDuration > 0;
    co_await _pointView->AnimateAsync(response, _data->LiveResult, !_data->LiveStartInfo->Kind->IsLent(),
                                      _animeDuration);
    const EventMaster* event = EventMaster::Get(response.EventId);
    if (isAnimated && response.EventData) {
        LatestRanks()[event->Id] = response.EventData->Ranks;
        co_await TellPointRewardsAsync(response.EventData->Ranks, response.LastRewardRequiredPoints);
    }
    if (const auto* aggregation = event->GetAggregation(EventAggregationType::MainAddPoint)) {
        const int points = response.EventData ? PointsIn(event, response.EventData->Ranks) : 0;
        _nextEpisodeView->SetData(event, points);
        co_await _nextEpisodeView->ShowAsync(isAnimated && event->HasEpisode());
        _nextRewardView->SetData(aggregation, points);
        co_await _nextRewardView->ShowAsync(isAnimated);
    }
    co_await LoadUniqueEventModuleAsync(event, response.EventData);
    // The server may have replaced some rewards with others. The last page tells the player which. After a quest, the
    // quest map does this, together with the quest's own rewards.
    if (isAnimated && IsLastPage() && !_data->LiveStartInfo->Kind->IsLent())
        co_await ConvertedRewardsPopup::ShowAsync(_data->LiveResult.Inventory);
}

Task<> LiveResultEventPresenter::OpenNextPageAsync()
{
    return SceneManager::LoadSceneAsync<LiveResultEventPresenter>(
        [data = _data, index = _eventDataIndex + 1](Ref<LiveResultEventPresenter> page) {
            return page->InitializeAsync(data, index);
        });
}

bool LiveResultEventPresenter::IsLastPage() const
{
    return _eventDataIndex + 1 >= std::ssize(_data->LiveResult.EventData);
}

const Shared::Objects::EventResponse& LiveResultEventPresenter::EventResponse() const
{
    return _data->LiveResult.EventData.at(_eventDataIndex);
}

Task<> LiveResultEventPresenter::LoadUniqueEventModuleAsync(const EventMaster* master,
                                                            std::shared_ptr<EventDataBase> baseData)
{
    return baseData ? EventKind::Of(master).ShowResultAsync({master, baseData, _data, _animeDuration}) : Task<>();
}
