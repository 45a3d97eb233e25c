#pragma once

#include "framework/scene/ModuleBase.h"
#include "live/rules/IEvaluated.h"
#include "live/rules/LiveModel.h"
#include "live/start/LiveStartInfo.h"

class CutinManagerSwitcher;
class EvaluationView;
class FeverManager;
class HPView;
class InputManager;
class LiveFinishAnimation;
class LiveLaneView;
class LiveLessonManager;
class LiveMusicInfoAnimation;
class LiveStage;
class MedleySongNameAnimation;
class MultiConnectionHolderModule;
class NoteManager;
class PauseManagerBase;
class ScoreView;
class SkillManager;
class SoundManager;
class TapEffectManager;
enum class FeverStatus;

namespace Shared::Services {
struct LiveFinishRequest;
}

namespace Engine {
class Button;
class Camera;
class Canvas;
class Label;
} // namespace Engine

// Who plays a live, where that is not the player's own deck.
struct LiveCast {
    std::optional<std::vector<LiveSkillModel>> Skills;
    // The costumes of the dancers. Without them, those of the skills' cards.
    std::optional<std::vector<int>> BackgroundClothIds;
};

// The scene that every kind of live is played in. The screen of each kind holds one, and takes it through
// InitializeAsync, PlayMusicInfoAnimationAsync and PlayAsync.
class LiveMainPresenter : public ModuleBase {
public:
    // What the screen of a room feeds and follows.
    struct MultiViews {
        Ref<ScoreView> Score;
        Stream<FeverStatus> OnFeverStatusChanged;
    };

    // After every judgement.
    Subject<Shared::Services::ScoreData> OnStateChanged;

    using ModuleBase::InitializeAsync;
    // Loads all that the live needs.
    Task<> InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo, std::shared_ptr<PauseManagerBase> pauseManager,
                           LiveCast cast = {});
    // After the set-up: makes it the live of a room, which cannot be paused until the room is lost. The canvas has the
    // room's own views.
    MultiViews InitializeMulti(Ref<MultiConnectionHolderModule> holder, Ref<Canvas> canvas);
    Task<> OpenAsync() override;
    Task<> PlayMusicInfoAnimationAsync();
    // The live itself and what follows it, up to the next screen. With the play id 0 the server hears nothing of it.
    Task<> PlayAsync(std::int64_t liveLogId);
    // Starts over from that time: at once, or by winding back.
    Task<> ResetAsync(float time, bool isImmediate);
    // Points at the pause button for a while. Without a text it speaks of the settings.
    void ShowOptionTips(std::string_view text = {});

    // What the server is told of the play so far.
    Shared::Services::LiveFinishRequest CreateFinishRequest() const;

    // Null before the set-up.
    const std::shared_ptr<LiveModel>& Model() const { return _model; }
    bool IsLesson() const { return _startInfo->IsLesson(); }
    // The song's movie takes the place of the stage.
    bool IsMovieMode() const { return _isMovieMode; }
    Ref<Canvas> UiCanvas() const { return _uiCanvas; }

protected:
    void Update() override;
    void OnDestroy() override;

private:
    void Connect();
    ChartSectionType Section() const;
    Task<> SetUpStageAsync(std::vector<LiveSkillModel> skills, std::optional<std::vector<int>> clothIds);
    Task<> SetUpMedleyAsync();
    Task<> SetUpSkillsAsync();
    std::vector<float> PlanSkillTimes() const;
    void SetUpFever();

    void EvaluateNote(Note& note, Shared::Logic::Evaluation judged);
    void ShowModel(int addedScore);
    void ShowClearRank();
    Task<> FinishAsync();

    Wired<Canvas> _uiCanvas{this, "_uiCanvas"};
    Wired<Camera> _mainCamera{this, "_mainCamera"};
    Wired<SoundManager> _soundManager{this, "_soundManager"};
    Wired<NoteManager> _noteManager{this, "_noteManager"};
    Wired<InputManager> _inputManager{this, "_inputManager"};
    Wired<SkillManager> _skillManager{this, "_skillManager"};
    Wired<FeverManager> _feverManager{this, "_feverManager"};
    Wired<LiveLessonManager> _lessonManager{this, "_lessonManager"};
    // In the order in which they are told.
    WiredList<IEvaluated> _evaluatedListeners{this, "_evaluatedListeners"};

    Wired<LiveStage> _stage{this, "_stage"};
    Wired<CutinManagerSwitcher> _cutinManager{this, "_cutinManager"};
    Wired<LiveMusicInfoAnimation> _musicInfoAnimation{this, "_musicInfoAnimation"};
    Wired<LiveFinishAnimation> _finishAnimation{this, "_finishAnimation"};
    // By ClearRank, with gaps.
    Wired<Node[]> _clearRankAnimations{this, "_clearRankAnimations"};
    Wired<LiveLaneView> _laneView{this, "_laneView"};
    Wired<TapEffectManager> _tapEffectManager{this, "_tapEffectManager"};
    Wired<EvaluationView> _evaluationView{this, "_evaluationView"};
    Wired<ScoreView> _scoreView{this, "_scoreView"};
    Wired<HPView> _hpView{this, "_hpView"};
    Wired<Button> _pauseButton{this, "_pauseButton"};
    Wired<MedleySongNameAnimation> _beforeSongName{this, "_beforeSongName"};
    Wired<MedleySongNameAnimation> _afterSongName{this, "_afterSongName"};
    Wired<Node> _optionTips{this, "_optionTips"};
    Wired<Label> _optionTipsText{this, "_optionTipsText"};

    std::shared_ptr<LiveStartInfo> _startInfo;
    std::shared_ptr<PauseManagerBase> _pauseManager;
    std::shared_ptr<LiveModel> _model;
    // Null outside a room.
    Ref<MultiConnectionHolderModule> _holder;
    bool _isMovieMode = false;
    // The results let the notifications through again when their time has come.
    bool _leadsToResults = false;
};
