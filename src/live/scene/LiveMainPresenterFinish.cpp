// The part of LiveMainPresenter that plays a live to its end, and opens the screen that follows.
#include "live/scene/LiveMainPresenter.h"

#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "live/display/LiveFinishAnimation.h"
#include "live/display/ScoreView.h"
#include "live/input/InputManager.h"
#include "live/notes/NoteManager.h"
#include "live/result/LiveResultData.h"
#include "live/result/gauge/LiveResultScoreGaugePresenter.h"
#include "live/scene/LiveExit.h"
#include "live/scene/PauseManagerBase.h"
#include "live/stage/LiveCharacterManager.h"
#include "live/stage/LiveStage.h"

using namespace Shared::Services;

namespace {

Task<> ReturnFromFailedMissionAsync(std::shared_ptr<LiveStartInfo> startInfo, LiveFinishRequest request)
{
    co_await startInfo->Kind->FinishFailedAsync(std::move(request), startInfo->ChartIds().front());
    co_await LiveExit::ReturnAsync(startInfo);
}

Task<> ShowResultsAsync(std::shared_ptr<LiveStartInfo> startInfo, std::shared_ptr<LiveModel> model,
                        std::shared_ptr<MultiScoreData> multiScore, Ref<MultiConnectionHolderModule> room,
                        LiveFinishRequest request)
{
    const auto data = co_await LiveResultData::CreateAsync(startInfo, model, multiScore, std::move(request));
    // If the connection to the room was lost, the server has counted the live as a solo live. So the results do not
    // show the room's score.
    if (!room || !room->IsConnecting())
        data->MultiScore = nullptr;
    co_await LiveResultPresenterBase::OpenPageAsync<LiveResultScoreGaugePresenter>(data);
}

} // namespace

Task<> LiveMainPresenter::PlayAsync(std::int64_t liveLogId)
{
    _model->LogId = liveLogId;
    if (const RaidBossMaster* boss = _startInfo->Kind->RaidBossMaster())
        co_await _stage->Characters()->BeginRaidAsync(boss);
    co_await _noteManager->MainLoopAsync();
    if (!_pauseManager->IsExit)
        co_await FinishAsync();
}

LiveFinishRequest LiveMainPresenter::CreateFinishRequest() const
{
    LiveFinishRequest request{
        .PlayIdx = _model->LogId,
        .ScoreData = _model->ToScoreData(),
        .IsConnecting = _holder && _holder->IsConnecting(),
        .Logs = _inputManager->GetLogs(),
    };
    _startInfo->Kind->Complete(request);
    return request;
}

Task<> LiveMainPresenter::FinishAsync()
{
    const LiveFinishRequest request = CreateFinishRequest();
    if (_startInfo->IsRaid())
        _stage->Characters()->EndRaid();
    _stage->Finish();
    using Ending = LiveFinishAnimation::Type;
    const bool hasSucceeded = _startInfo->Kind->HasSucceeded(request.ScoreData);
    const Ending mission = hasSucceeded ? Ending::MissionSuccess : Ending::MissionFailed;
    co_await _finishAnimation->PlayAsync(_startInfo, _model,
                                         _startInfo->Kind->IsMission() ? mission
                                         : _model->HP() > 0            ? Ending::Clear
                                                                       : Ending::Dead);

    _leadsToResults = hasSucceeded;
    Task<> leaving = _leadsToResults ? ShowResultsAsync(_startInfo, _model, _scoreView->MultiData, _holder, request)
                                     : ReturnFromFailedMissionAsync(_startInfo, request);
    const auto outcome = co_await Outcome(LiveExit::LeaveOnFailure(_startInfo, std::move(leaving)));
    // This is only reached if no other screen has opened. Otherwise the live has been destroyed, and this coroutine
    // with it.
    _leadsToResults = false;
    outcome.Rethrow();
}
