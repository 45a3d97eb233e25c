// The run of a live, and where it leads.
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
#include "live/start/LiveStartTowerInfo.h"
#include "master/quests/QuestMaster.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/ILiveService.h"
#include "shared/api/ITowerService.h"

using namespace Shared::Services;

namespace {

// A floor that was not reached still counts as a play of its chart. A failed quest is not reported.
Task<> ReturnFromFailedMissionAsync(std::shared_ptr<LiveStartInfo> startInfo, LiveFinishRequest request)
{
    if (startInfo->IsTower()) {
        const auto [inventory, clearInfo] = co_await ApiClient::Create<ITowerService>().FinishAsync2(request);
        Player::UpdateInventory(std::make_shared<Shared::Objects::Inventory>(inventory));
        if (clearInfo)
            Player::Data->ChartClearInfos.insert_or_assign(startInfo->ChartIds().front(), clearInfo);
    }
    co_await LiveExit::ReturnAsync(startInfo);
}

Task<> ShowResultsAsync(std::shared_ptr<LiveStartInfo> startInfo, std::shared_ptr<LiveModel> model,
                        std::shared_ptr<MultiScoreData> multiScore, LiveFinishRequest request)
{
    const auto data = co_await LiveResultData::CreateAsync(startInfo, model, multiScore, std::move(request));
    co_await LiveResultPresenterBase::OpenPageAsync<LiveResultScoreGaugePresenter>(data);
}

} // namespace

Task<> LiveMainPresenter::PlayAsync(std::int64_t liveLogId)
{
    _model->LogId = liveLogId;
    if (_startInfo->IsRaid())
        co_await _stage->Characters()->BeginRaidAsync(_startInfo->RaidBossMaster);
    co_await _noteManager->MainLoopAsync();
    if (!_pauseManager->IsExit)
        co_await FinishAsync();
}

bool LiveMainPresenter::HasFailedMission() const
{
    if (_startInfo->IsQuest())
        return !_startInfo->QuestBlockMaster->IsSuccess(_model->ToScoreData());
    return IsTower() && _model->Score() < _model->TargetScore();
}

LiveFinishRequest LiveMainPresenter::CreateFinishRequest() const
{
    return {
        .PlayIdx = _model->LogId,
        .ScoreData = _model->ToScoreData(),
        .IsConnecting = _holder && _holder->IsConnecting(),
        .Logs = _inputManager->GetLogs(),
        .IsSharedSetList = _startInfo->IsSharedSetList,
    };
}

Task<> LiveMainPresenter::FinishAsync()
{
    const LiveFinishRequest request = CreateFinishRequest();
    if (_startInfo->IsRaid())
        _stage->Characters()->EndRaid();
    _stage->Finish();
    using Ending = LiveFinishAnimation::Type;
    const bool isMission = _startInfo->IsQuest() || IsTower();
    const Ending mission = HasFailedMission() ? Ending::MissionFailed : Ending::MissionSuccess;
    co_await _finishAnimation->PlayAsync(_startInfo, _model,
                                         isMission          ? mission
                                         : _model->HP() > 0 ? Ending::Clear
                                                            : Ending::Dead);

    _leadsToResults = !HasFailedMission();
    Task<> leaving = _leadsToResults ? ShowResultsAsync(_startInfo, _model, _scoreView->MultiData, request)
                                     : ReturnFromFailedMissionAsync(_startInfo, request);
    const auto outcome = co_await Outcome(LiveExit::LeaveOnFailure(_startInfo, std::move(leaving)));
    // This is reached only when the live is still on the screen.
    _leadsToResults = false;
    outcome.Rethrow();
}
