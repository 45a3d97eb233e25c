#pragma once

#include "engine/motion/Curve.h"
#include "engine/tasks/CancelToken.h"
#include "engine/text/Label.h"
#include "ui/text/kinetic/AnimationData.h"

namespace KineticTypo {

// Moves the characters of a label into their places, each a little later than the one before. Only one play can run at
// a time.
class KineticTypoAnimationBase : public Component {
public:
    static constexpr float MinSpeed = 0.001f;
    // How many seconds one character moves at speed 1, if the position curve ends at time 1.
    static constexpr float DefaultDuration = 0.5f;

    float Speed() const { return _speed; }
    float IntervalText() const { return _intervalText; }
    void SetSpeed(float speed) { _speed = std::max(speed, MinSpeed); }
    void SetDurationText(float seconds) { SetSpeed(DefaultDuration / seconds); }
    void SetIntervalText(float seconds) { _intervalText = seconds; }
    // Sets the interval between the characters so that the whole text takes this long at speed 1.
    void SetTotalDuration(float seconds);
    void SetRichText(Ref<Label> text) { _text = text; }
    // Changes only the play that is running.
    void ChangeTextColors(Color color);

    Task<> PlayAsync(CancelToken token = {});

protected:
    // `index` is the place of the character in the text. `rank` tells when it is the character's turn to move. The two
    // differ when the order is shuffled.
    virtual void SetStartState(int index, int rank, AnimationData& data) = 0;
    // By default, the character comes from its start offset and fades in.
    virtual CharacterPose PoseAt(const AnimationData& data, float time) const;

    float SecondsUntil(int turn) const { return _intervalText * static_cast<float>(turn) / _speed; }
    int LineCount() const { return static_cast<int>(_text->Lines().size()); }

    Setting<Curve> _positionCurve{this, "_positionCurve"};

private:
    void Begin();
    // Shows the text as it is after this many seconds. Returns whether all characters have arrived.
    bool Show(float seconds);

    Wired<Label> _text{this, "_text", Optional};
    Setting<Curve> _colorCurve{this, "_colorCurve"};
    Setting<bool> _randomizeOrder{this, "_randomizeOrder"};
    // The seed for the shuffled order. The order is therefore the same in every play.
    Setting<int> _randomizeState{this, "_randomizeState"};
    Setting<float> _speed{this, "Speed", 1};
    Setting<float> _intervalText{this, "IntervalText", 0.025f};
    std::vector<AnimationData> _animationDataList;
};

} // namespace KineticTypo
