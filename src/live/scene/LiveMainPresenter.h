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

// What a live uses in place of the player's own deck. In a room, each member brings a card and a costume.
struct LiveCast {
    std::optional<std::vector<LiveSkillModel>> Skills;
    // The costumes of the dancers, as card ids. Without them, the dancers wear the costumes of the cards that bring the
    // skills.
    std::optional<std::vector<int>> BackgroundClothIds;
};

// The scene in which every live is played. Each way to play, such as alone or in a room, has a screen of its own, which
// contains this scene and calls InitializeAsync(), PlayMusicInfoAnimationAsync() and PlayAsync() in this order.
class LiveMainPresenter : public ModuleBase {
public:
    // What the screen of a room needs from the live: the view that it feeds with the other members' scores, and the
    // state of the fever.
    struct MultiViews {
        Ref<ScoreView> Score;
        Stream<FeverStatus> OnFeverStatusChanged;
    };

    // Emitted after each judgement.
    Subject<Shared::Services::ScoreData> OnStateChanged;

    using ModuleBase::InitializeAsync;
    // Loads all that the live needs.
    Task<> InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo, std::shared_ptr<PauseManagerBase> pauseManager,
                           LiveCast cast = {});
    // Turns the live into that of a room. Call it after InitializeAsync(). The live can then be paused only if the
    // connection to the room is lost. `canvas` holds the room's own views.
    MultiViews InitializeMulti(Ref<MultiConnectionHolderModule> holder, Ref<Canvas> canvas);
    Task<> OpenAsync() override;
    Task<> PlayMusicInfoAnimationAsync();
    // Plays the live, and then opens the results or another screen. `liveLogId` is the id under which the server has
    // opened the live. With 0, the server is told nothing.
    Task<> PlayAsync(std::int64_t liveLogId);
    // Starts the live again from this time, with a score of 0. With `isImmediate` it jumps there, otherwise it winds
    // the music back.
    Task<> ResetAsync(float time, bool isImmediate);
    // Points at the pause button for a few seconds. Without a text of its own, the hint says that the settings are
    // there.
    void ShowOptionTips(std::string_view text = {});

    // The report for the server, with the score as it is now.
    Shared::Services::LiveFinishRequest CreateFinishRequest() const;

    // Null before InitializeAsync().
    const std::shared_ptr<LiveModel>& Model() const { return _model; }
    bool IsLesson() const { return _startInfo->IsLesson(); }
    // Whether the song's movie is shown in place of the stage.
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
    // These are told about each judgement, in this order.
    WiredList<IEvaluated> _evaluatedListeners{this, "_evaluatedListeners"};

    Wired<LiveStage> _stage{this, "_stage"};
    Wired<CutinManagerSwitcher> _cutinManager{this, "_cutinManager"};
    Wired<LiveMusicInfoAnimation> _musicInfoAnimation{this, "_musicInfoAnimation"};
    Wired<LiveFinishAnimation> _finishAnimation{this, "_finishAnimation"};
    // Indexed by ClearRank. Some are null.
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
    // When the live leads to its results, push notifications stay off until the player leaves the results.
    bool _leadsToResults = false;
};
