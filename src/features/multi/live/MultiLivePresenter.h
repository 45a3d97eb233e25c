#pragma once

#include "framework/scene/ModuleBase.h"
#include "shared/streaminghub/IMultiLiveHub.h"

class LiveMainPresenter;
class LiveStartInfo;
class MultiConnectionHolderModule;
class MultiPlayerScoreView;
class MultiTicker;
class ScoreView;
enum class FeverStatus;

namespace Engine {
class Canvas;
}

// The screen of a live that is played in a room. It tells the room when the player is ready and what they score, and
// shows the scores of the others.
class MultiLivePresenter : public ModuleBase {
public:
    using ModuleBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo);
    // Tells the room that the player is ready. Later, the room gives the signal to begin. This signal starts the live
    // at once, so this screen has to be open by then.
    Task<> FinishOpenAsync() override;

    Ref<MultiConnectionHolderModule> Holder() const { return _holder; }

protected:
    void OnWake() override;

private:
    Task<> SetUpAsync();
    void ShowMembers();
    void ListenToRoom();
    Task<> BeginAsync(Shared::Objects::MultiLiveStartResponse response);
    Task<> ShowTargetScoreAsync(int score);
    void TakeScore(std::int64_t userId, int score);
    void ShowFever(FeverStatus status);

    Wired<Canvas> _canvas{this, "_canvas"};
    Wired<Node> _scoreList{this, "_scoreList"};
    Wired<MultiPlayerScoreView[]> _scoreViews{this, "_scoreViews"}; // indexed by place in the room
    Wired<MultiTicker> _awaitingTicker{this, "_awaitingTicker"};
    Wired<MultiTicker> _targetScoreTicker{this, "_targetScoreTicker"};
    ModuleField<LiveMainPresenter> _mainModule{this, "_mainModule", {.ForceUnload = true}};
    ModuleField<MultiConnectionHolderModule> _holder{this, "_holder"};
    std::shared_ptr<LiveStartInfo> _startInfo;
    Ref<ScoreView> _scoreView;
};
