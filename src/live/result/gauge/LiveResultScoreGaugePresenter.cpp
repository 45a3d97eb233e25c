#include "live/result/gauge/LiveResultScoreGaugePresenter.h"

#include "core/Log.h"
#include "features/club/stage/ClubBackgroundModule.h"
#include "features/club/stage/ClubItemObject.h"
#include "features/multi/connection/MadeUpRoom.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "features/stamps/StampModule.h"
#include "framework/scene/SceneManager.h"
#include "live/result/LiveResultCommonModule.h"
#include "live/result/LiveResultDebugStarterBase.h"
#include "live/result/gauge/LiveResultScoreGaugeView.h"
#include "live/result/multi/LiveResultMultiView.h"
#include "live/result/score/LiveResultScorePresenter.h"
#include "live/rules/LiveModel.h"
#include "live/rules/MultiScoreData.h"
#include "live/start/LiveStartInfo.h"

// This debug start skips the live, so the background is set up here.
class LiveResultScoreGaugeDebugStarter : public LiveResultDebugStarterBase<LiveResultScoreGaugePresenter> {
    Task<> InitializeAsync(Ref<LiveResultScoreGaugePresenter> page) override
    {
        const auto stage = co_await ClubBackgroundModule::GetInstanceAsync();
        co_await stage->SetAsync({}, {}, Shared::Objects::Card::SDPose::Good, true);
        stage->ToggleEffectAll([](const ClubItemObject& item) { return *item.IsAlwaysAnimate; });
        const auto data = LiveResultData::CreateMock();
        if (_isMulti)
            co_await MadeUpRoom::StartResultMockAsync(page->Holder(), data);
        co_await page->InitializeAsync(data);
    }

    Setting<bool> _isMulti{this, "_isMulti"};
};

REGISTER_COMPONENT(LiveResultScoreGaugePresenter, LiveResultPresenterBase);
REGISTER_COMPONENT(LiveResultScoreGaugeDebugStarter);

Task<> LiveResultScoreGaugePresenter::InitializeInternalAsync()
{
    _scoreGauge->Initialize(_data->LiveStartInfo->HasTargetScore());
    if (!IsInRoom())
        co_return;
    _waitingMessage->SetActive(true);
    _holder->Receiver().OnAllUserLiveEnded.First().Subscribe(this, [this] { ShowMembersAsync().Forget(); });
    co_await SendResultAsync();
}

// Sends the player's result to the other members of the room. If this fails, the page opens nevertheless, because the
// server has already granted the rewards.
Task<> LiveResultScoreGaugePresenter::SendResultAsync()
{
    const Shared::StreamingHub::MultiLiveResult result{
        _data->LiveFinishRequest.value_or(Shared::Services::LiveFinishRequest()), _data->LiveModel->ClearRank()};
    try {
        // When the connection to the room is lost, the call is cancelled. One frame later, Client() is a local
        // replacement for the room, which answers the second call.
        if (!co_await CatchCancel(_holder->Client()->SendResultAsync(result))) {
            co_await NextFrame();
            co_await CatchCancel(_holder->Client()->SendResultAsync(result));
        }
    } catch (const std::exception& error) {
        LOG_WARNING("The result could not be sent to the room: {}", error.what());
        _waitingMessage->SetActive(false);
    }
}

Task<> LiveResultScoreGaugePresenter::ShowMembersAsync()
{
    _waitingMessage->SetActive(false);
    return _view->InitializeAsync(_holder, _commonModule->ClubCamera(), _data->LiveResult.FriendStatuses);
}

Task<> LiveResultScoreGaugePresenter::OfferStampsAsync()
{
    const auto stamps = co_await SceneManager::LoadModuleAsync<StampModule>();
    co_await stamps->InitializeAsync(_holder, _view->StampAreas());
}

Task<> LiveResultScoreGaugePresenter::OpenAsync()
{
    const Task<> fade = LiveResultPresenterBase::OpenAsync();
    co_await (co_await ClubBackgroundModule::GetInstanceAsync())->FadeCharactersAsync(1, FadeTime);
    co_await fade;
}

Task<> LiveResultScoreGaugePresenter::PlayAsync()
{
    if (IsInRoom())
        OfferStampsAsync().Forget();
    const LiveModel& live = *_data->LiveModel;
    const auto technicalScore = live.ShowTechnicalScore() ? std::optional(live.TechnicalScore()) : std::nullopt;
    if (const auto room = _data->MultiScore) {
        co_await _scoreGauge->AnimateAsync(room->Total(), room->TargetScore, technicalScore);
        _commonModule->ShowScoreRank(room->ScoreRank(), true);
        co_return;
    }
    co_await _scoreGauge->AnimateAsync(live.Score(), live.TargetScore(), technicalScore);
    if (!_data->LiveStartInfo->HasTargetScore())
        _commonModule->ShowScoreRank(live.ScoreRank(), false);
}

Task<> LiveResultScoreGaugePresenter::OpenNextPageAsync()
{
    return OpenPageAsync<LiveResultScorePresenter>(_data);
}
