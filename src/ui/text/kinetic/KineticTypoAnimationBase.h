#pragma once

#include "engine/motion/Curve.h"
#include "engine/tasks/CancelToken.h"
#include "engine/text/Label.h"
#include "ui/text/kinetic/AnimationData.h"

namespace KineticTypo {

// Moves the characters of a label into their places, each a little after the one before. One play at a time.
class KineticTypoAnimationBase : public Component {
public:
    static constexpr float MinSpeed = 0.001f;
    // What one character takes at speed 1, when the position curve ends at time 1.
    static constexpr float DefaultDuration = 0.5f;

    float Speed() const { return _speed; }
    float IntervalText() const { return _intervalText; }
    void SetSpeed(float speed) { _speed = std::max(speed, MinSpeed); }
    void SetDurationText(float seconds) { SetSpeed(DefaultDuration / seconds); }
    void SetIntervalText(float seconds) { _intervalText = seconds; }
    // Spreads the beginnings so that the whole text takes that long at speed 1.
    void SetTotalDuration(float seconds);
    void SetRichText(Ref<Label> text) { _text = text; }
    // For the play that is running.
    void ChangeTextColors(Color color);

    Task<> PlayAsync(CancelToken token = {});

protected:
    // `rank` is the character's turn, which differs from its index when the order is shuffled.
    virtual void SetStartState(int index, int rank, AnimationData& data) = 0;
    // Unless overridden it comes from its start offset, and fades in.
    virtual CharacterPose PoseAt(const AnimationData& data, float time) const;

    float SecondsUntil(int turn) const { return _intervalText * static_cast<float>(turn) / _speed; }
    int LineCount() const { return static_cast<int>(_text->Lines().size()); }

    Setting<Curve> _positionCurve{this, "_positionCurve"};

private:
    void Begin();
    // Tells whether all characters are through.
    bool Show(float seconds);

    Wired<Label> _text{this, "_text", Optional};
    Setting<Curve> _colorCurve{this, "_colorCurve"};
    Setting<bool> _randomizeOrder{this, "_randomizeOrder"};
    Setting<int> _randomizeState{this, "_randomizeState"}; // The seed: the order is the same in every play.
    Setting<float> _speed{this, "Speed", 1};
    Setting<float> _intervalText{this, "IntervalText", 0.025f};
    std::vector<AnimationData> _animationDataList;
};

} // namespace KineticTypo
