#include "features/multi/live/MultiLivePresenter.h"

#include "app/links/ChangeOrGoToTitle.h"
#include "app/links/GoHome.h"
#include "engine/app/Application.h"
#include "engine/canvas/Canvas.h"
#include "engine/graphics/WarmUp.h"
#include "features/missions/MissionCompletedModule.h"
#include "features/multi/MultiLiveConsts.h"
#include "features/multi/MultiTicker.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "features/multi/live/MultiPauseManager.h"
#include "features/multi/live/MultiPlayerScoreView.h"
#include "framework/appbase/Popup.h"
#include "framework/scene/SceneManager.h"
#include "live/display/ScoreView.h"
#include "live/scene/FeverManager.h"
#include "live/scene/LiveExit.h"
#include "live/scene/LiveMainPresenter.h"
#include "master/cards/CardMaster.h"
#include "master/live/MultiRoomMaster.h"
#include "net/ApiClient.h"
#include "net/StatusCodeMessageHelper.h"
#include "shared/Player.h"
#include "shared/api/IUserService.h"

using Shared::Services::ApiStatusCode;
using Shared::Services::IUserService;

REGISTER_COMPONENT(MultiLivePresenter, ModuleBase).Mark(IgnoreBackSceneAttribute{}).Mark(HoldsNoticesBackAttribute{});

namespace {

// Tells the player why the room has cancelled the live, and goes home. A free function, because a coroutine of the
// screen would end as soon as the screen is left.
Task<> LeaveAsync(ApiStatusCode reason)
{
    co_await Popup().ShowOkPopupAsync(reason == ApiStatusCode::TermsNotValid
                                          ? PopupText(CommonTextType::EventEnded)
                                          : StatusCodeMessageHelper::GetMessage(reason));
    // Joining a battle costs a point of stamina, which the server has given back now. So the present value has to be
    // fetched.
    if (const auto user = co_await Outcome(ApiClient::Create<IUserService>().GetFullUserInfoAsync()))
        Player::Data->Voltage = (*user)->Voltage;
    co_await ChangeOrGoToTitleAsync(GoHomeAsync());
}

} // namespace

void MultiLivePresenter::OnWake()
{
    ModuleBase::OnWake();
    // Ends the connection to the room when the player switches to another program, so that the other members do not
    // have to wait. OnFocus is also raised when the player comes back, but usually the connection has ended by then.
    Application::OnFocus.Add(this, [this] {
        if (_holder)
            _holder->Disconnect();
    });
}

Task<> MultiLivePresenter::InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo)
{
    _startInfo = startInfo;
    return LiveExit::LeaveOnFailure(startInfo, SetUpAsync());
}

Task<> MultiLivePresenter::SetUpAsync()
{
    LiveCast cast{.BackgroundClothIds = std::vector<int>()};
    if (!_holder->IsBattle())
        cast.Skills.emplace();
    for (const auto& user : _holder->Users()) {
        const auto card = RoomUserExtensions::CardInLive(user);
        if (cast.Skills)
            cast.Skills->emplace_back(card, user.Name);
        // This client may not know the member's costume yet, because it came with a later update. The member then wears
        // the costume of `card`.
        const bool hasCostume = CardMaster::GetOrDefault(user.ClothesCardId) != nullptr;
        cast.BackgroundClothIds->push_back(hasCostume ? user.ClothesCardId : card->Master()->GetClothCardId(false));
    }
    const auto pauseManager =
        std::make_shared<MultiPauseManager>(_startInfo, Ref<MultiConnectionHolderModule>(_holder));
    _holder->OnInterruptLive().Subscribe(this, [pauseManager] { pauseManager->OnInterruptAsync().Forget(); });
    co_await _mainModule->InitializeAsync(_startInfo, pauseManager, cast);

    const auto views = _mainModule->InitializeMulti(Ref<MultiConnectionHolderModule>(_holder), _canvas);
    _scoreView = views.Score;
    views.OnFeverStatusChanged.Subscribe(this, [this](FeverStatus status) { ShowFever(status); });
    _scoreView->MultiData = std::make_shared<MultiScoreData>();
    std::vector<Shared::Logic::LiveCalculator::Charts> charts;
    for (const auto& [userId, chosen] : _holder->Charts())
        charts.push_back(chosen);
    _scoreView->MultiData->TargetScore =
        Shared::Logic::LiveCalculator::CalculateMultiLiveTargetScore(_holder->Master(), charts);

    ShowMembers();
    ListenToRoom();
    // The canvas of this screen is part of the stage. The banners move to the canvas of the user interface, so that
    // nothing on the stage covers them.
    for (const Ref<MultiTicker> ticker : std::initializer_list<Ref<MultiTicker>>{_awaitingTicker, _targetScoreTicker})
        ticker->GetNode()->SetParent(_mainModule->UiCanvas()->GetNode());
    _awaitingTicker->ShowAsync().Forget();
    // This has to come last, so that it also prepares the members' cut-ins, which have only just got their pictures.
    co_await WarmUpAsync({_mainModule->GetNode()}, WithInactive);
}

void MultiLivePresenter::ShowMembers()
{
    _scoreList->SetActive(!_startInfo->IsRaid());
    const auto& users = _holder->Users();
    for (std::size_t index = 0; index < std::min(users.size(), _scoreViews.size()); ++index) {
        _scoreViews[index]->SetUser(users[index].Name, MultiLiveConsts::PlayerTextColor.at(index), _holder->IsBattle());
        _scoreViews[index]->SetRank(static_cast<int>(index));
    }
    _holder->OnUserChanged().Subscribe(this, [this] {
        for (const int place : _holder->LeftPlaces())
            if (const auto row = At(_scoreViews, place))
                row->SetLeft();
    });
}

void MultiLivePresenter::ListenToRoom()
{
    const auto& room = _holder->Receiver();
    room.OnBeginLive.First().Subscribe(this, [this](const auto& response) { BeginAsync(response).Forget(); });
    room.OnHandleError.Subscribe(this, [](ApiStatusCode status) {
        if (status == ApiStatusCode::TermsNotValid || status == ApiStatusCode::TemporaryUnavailable)
            LeaveAsync(status).Forget();
    });
    room.OnReceiveLiveInfo.Subscribe(this,
                                     [this](const auto& sample) { TakeScore(sample.first, sample.second.Score); });
    room.OnReceiveFeverAvailable.Subscribe(this, [this](std::int64_t userId) {
        if (const auto row = At(_scoreViews, _holder->GetUserIndex(userId)))
            row->PlayFeverAvailable();
    });
}

Task<> MultiLivePresenter::FinishOpenAsync()
{
    // If there is no start info, the screen was opened by its name alone, without a song to play.
    if (!_startInfo)
        return GoHomeAsync();
    // If the room is lost, _holder tells the player.
    if (!_holder->IsConnecting())
        return {};
    // If the room refuses the player's data, the live would never begin. So the player is led to another screen.
    return LiveExit::LeaveOnFailure(_startInfo, _holder->Client()->SendLiveStartDataAsync(_startInfo->ToRequest()));
}

Task<> MultiLivePresenter::BeginAsync(Shared::Objects::MultiLiveStartResponse response)
{
    const std::int64_t me = Player::Data->Profile->Id;
    if (const auto* voltage = response.Voltages.Find(me))
        Player::Data->Voltage = *voltage;
    if (const auto* stocks = response.Stocks.Find(me))
        Player::UpdateStocks(*stocks);
    _awaitingTicker->HideImmediately();
    co_await _mainModule->PlayMusicInfoAnimationAsync();
    co_await ShowTargetScoreAsync(_scoreView->MultiData->TargetScore);

    const float period = static_cast<float>(std::max(response.DelayMilliseconds, 1)) / 1000;
    _mainModule->OnStateChanged.Sample(period).Subscribe(this, [this](const Shared::Services::ScoreData& score) {
        _holder->Client()->SendLiveInfoAsync(score).RunInBackground();
    });
    _mainModule->PlayAsync(response.PlayIdx).Forget();
}

Task<> MultiLivePresenter::ShowTargetScoreAsync(int score)
{
    constexpr float ShownSeconds = 2;
    _targetScoreTicker->SetText(std::to_string(score));
    co_await _targetScoreTicker->ShowAsync();
    co_await Delay(ShownSeconds);
    co_await _targetScoreTicker->HideAsync();
}

void MultiLivePresenter::TakeScore(std::int64_t userId, int score)
{
    const int place = _holder->GetUserIndex(userId);
    const Ref<MultiPlayerScoreView> row = At(_scoreViews, place);
    if (!row)
        return;
    row->SetScore(score);
    // The player, who has the place 0, is left out: the live itself updates the player's own score.
    if (place > 0)
        _scoreView->UpdateForMulti(place, score);

    std::vector<Ref<MultiPlayerScoreView>> rows(_scoreViews.begin(), _scoreViews.end());
    std::ranges::stable_sort(rows, std::greater(), [](const auto& each) { return each->Score(); });
    for (std::size_t rank = 0; rank < rows.size(); ++rank)
        rows[rank]->SetRank(static_cast<int>(rank));
}

void MultiLivePresenter::ShowFever(FeverStatus status)
{
    for (const Ref<MultiPlayerScoreView> row : _scoreViews) {
        if (status == FeverStatus::Disabled)
            row->StopAnimation();
        else if (status == FeverStatus::Active)
            row->PlayFever();
    }
}
