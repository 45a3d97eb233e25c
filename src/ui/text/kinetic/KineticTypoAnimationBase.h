#pragma once

#include "engine/motion/Curve.h"
#include "engine/tasks/CancelToken.h"
#include "engine/text/Label.h"
#include "ui/text/kinetic/AnimationData.h"

namespace KineticTypo {

// Moves the characters of a label to their places. Each character starts a little later than the one before. Do not
// call PlayAsync() while an earlier call is running.
class KineticTypoAnimationBase : public Component {
public:
    static constexpr float MinSpeed = 0.001f;
    // How many seconds the movement of one character takes at speed 1, if `_positionCurve` ends at time 1. Most of
    // these curves do.
    static constexpr float DefaultDuration = 0.5f;

    float Speed() const { return _speed; }
    float IntervalText() const { return _intervalText; }
    void SetSpeed(float speed) { _speed = std::max(speed, MinSpeed); }
    void SetDurationText(float seconds) { SetSpeed(DefaultDuration / seconds); }
    void SetIntervalText(float seconds) { _intervalText = seconds; }
    // Chooses the interval between the characters so that the animation of the whole text takes about `seconds` at
    // speed 1.
    void SetTotalDuration(float seconds);
    void SetRichText(Ref<Label> text) { _text = text; }
    // Changes the colour of an animation that is already running, but not of later ones.
    void ChangeTextColors(Color color);

    Task<> PlayAsync(CancelToken token = {});

protected:
    // `index` is the position of the character in the text. `rank` is its position in the order in which the characters
    // start to move. They only differ if the order is shuffled.
    virtual void SetStartState(int index, int rank, AnimationData& data) = 0;
    // By default, the character moves from its start offset to its place and fades in.
    virtual CharacterPose PoseAt(const AnimationData& data, float time) const;

    float SecondsUntil(int turn) const { return _intervalText * static_cast<float>(turn) / _speed; }
    int LineCount() const { return static_cast<int>(_text->Lines().size()); }

    Setting<Curve> _positionCurve{this, "_positionCurve"};

private:
    void Begin();
    // Shows the text as it is `seconds` after the start. Returns whether all characters have stopped moving.
    bool Show(float seconds);

    Wired<Label> _text{this, "_text", Optional};
    Setting<Curve> _colorCurve{this, "_colorCurve"};
    Setting<bool> _randomizeOrder{this, "_randomizeOrder"};
    // The seed for the random order. The same seed gives the same order each time.
    Setting<int> _randomizeState{this, "_randomizeState"};
    Setting<float> _speed{this, "Speed", 1};
    Setting<float> _intervalText{this, "IntervalText", 0.025f};
    std::vector<AnimationData> _animationDataList;
};

} // namespace KineticTypo
