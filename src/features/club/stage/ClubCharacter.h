#pragma once

#include "shared/objects/Card.h"
#include "ui/animation/AnimationLayerConfig.h"

namespace Engine {
class Picture;
class Sprite;
} // namespace Engine

// One dancer on the club's stage: a picture in one of three poses, moved by short clips.
class ClubCharacter : public Component {
public:
    using SDPose = Shared::Objects::Card::SDPose;

    static constexpr float TransitionSeconds = 5.0f / 12;
    static constexpr float LongStartSeconds = 1.0f / 6;

    // If this function is called again while a costume is loading, only the newer costume is shown.
    Task<> LoadAsync(int clothId, SDPose pose);
    SDPose CurrentPose() const { return _currentPose; }
    void ChangePose(SDPose pose);
    Task<> FadeAsync(float alpha, float totalTime);

    // Plays the clip from its beginning, even if it is playing already.
    void Play(std::string_view animationName);
    void PlayIdle();
    void PlayRhythm() { Play("Rhythm"); }
    void PlayTap() { Play("Jump"); }
    void PlayScratch() { Play("Jump"); }
    void PlayFlick(float delaySeconds);
    void PlayFinish(SDPose pose);
    // Lets the dancer hop for `seconds`, the duration of a move to another place. Without the hops, the dancer would
    // seem to glide there.
    void PlayHops(float seconds);

    // Begins the dance for a long combo, after a short transition. A call of StopGood() during the transition does not
    // cancel the dance: it still begins, and must be stopped again.
    void PlayGood();
    void StopGood(SDPose pose);
    void FadeOutGood();
    // Matches the dance to the music: `time` is the position in the current measure, from 0 to 1.
    void SetAnimationTime(float time);

    void PlayLong();
    void StopLong(bool isSuccess);
    void StopLoopAnimations();

protected:
    void OnWake() override;
    void OnActive() override;
    void Update() override;

private:
    enum class Step { Spin, Hop, TakeGoodPose, DanceGood, LoopLong, SlowDownGood };
    struct TimedStep {
        double Time;
        Step What;
    };

    void SetAlpha(float alpha);
    void Queue(Step step, float delaySeconds);
    void Take(Step step);
    void SlowDownGood();
    void StopLongLoop();

    Setting<bool> _isDj{this, "_isDj"};
    Wired<Sprite> _renderer{this, "_renderer"};
    Wired<ClipPlayer> _animation{this, "_animation"};
    Setting<Ref<AnimationLayerConfig>> _layerConfig{this, "_layerConfig"};
    Wired<Sprite> _shadow{this, "_shadow"};
    Wired<Rect> _body{this, "_body"};

    SDPose _currentPose = SDPose::Normal;
    int _clothId = 0;
    int _latestLoad = 0;
    std::vector<std::shared_ptr<Picture>> _sprites;
    std::vector<TimedStep> _taskList;
};
