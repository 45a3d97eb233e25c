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

// Replaces the player's own deck in a live. In a room, for example, each member brings a card and a costume.
struct LiveCast {
    std::optional<std::vector<LiveSkillModel>> Skills;
    // The costumes of the dancers, as card ids. If this field is not set, the dancers wear the costumes of the cards in
    // `Skills`.
    std::optional<std::vector<int>> BackgroundClothIds;
};

// The scene in which every live is played. Each way to play, such as alone or in a room, has a screen of its own, which
// contains this scene and calls InitializeAsync(), PlayMusicInfoAnimationAsync() and PlayAsync() in this order.
// TrainingLivePresenter, where the player practises a chart, only calls InitializeAsync(), and has its own main loop.
class LiveMainPresenter : public ModuleBase {
public:
    // Parts of the live that the screen of a room uses. The screen passes the scores of the other members to `Score`.
    struct MultiViews {
        Ref<ScoreView> Score;
        Stream<FeverStatus> OnFeverStatusChanged;
    };

    // Emitted after each judgement.
    Subject<Shared::Services::ScoreData> OnStateChanged;

    using ModuleBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo, std::shared_ptr<PauseManagerBase> pauseManager,
                           LiveCast cast = {});
    // Turns the live into one that is played in a room. Call it after InitializeAsync(). The live can then only be
    // paused when the connection to the room has been lost. `canvas` contains the views of the room.
    MultiViews InitializeMulti(Ref<MultiConnectionHolderModule> holder, Ref<Canvas> canvas);
    Task<> OpenAsync() override;
    Task<> PlayMusicInfoAnimationAsync();
    // Plays the live, and then opens the results or another screen. `liveLogId` is the id that the server has given to
    // this live. If it is 0, the result is not sent to the server.
    Task<> PlayAsync(std::int64_t liveLogId);
    // Starts the live again from this time, with a score of 0. With `isImmediate`, the music jumps there, otherwise it
    // is wound back.
    Task<> ResetAsync(float time, bool isImmediate);
    // Points at the pause button for a few seconds. When `text` is empty, the hint says that the settings can be opened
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
    // The listeners for judgements. They are called in the order in which LiveMain.xml lists them.
    WiredList<IEvaluated> _evaluatedListeners{this, "_evaluatedListeners"};

    Wired<LiveStage> _stage{this, "_stage"};
    Wired<CutinManagerSwitcher> _cutinManager{this, "_cutinManager"};
    Wired<LiveMusicInfoAnimation> _musicInfoAnimation{this, "_musicInfoAnimation"};
    Wired<LiveFinishAnimation> _finishAnimation{this, "_finishAnimation"};
    // Indexed by ClearRank. Null for ranks without an animation.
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
    // Set when the results will be shown after the live. Push notifications then stay off until the player leaves the
    // results.
    bool _leadsToResults = false;
};
