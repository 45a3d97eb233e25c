#pragma once

// The ways in which the characters of a text can move into their places.

#include "ui/text/kinetic/KineticTypoAnimationBase.h"

namespace KineticTypo {

// All characters of the text start at the same offset from their places.
class SimpleShowAnimation : public KineticTypoAnimationBase {
protected:
    void SetStartState(int index, int rank, AnimationData& data) override;

private:
    Setting<Vector3> _startPosition{this, "_startPosition"};
};

// With `_multipleLine`, only the first and the last line of the text move, and the lines between them fade in. The
// first line comes from `_startPosition`. The last line comes from the same direction (Normal), from the opposite
// direction (Negative), or from a direction in which only above and below are swapped (MirrorY). Without
// `_multipleLine`, this is a SimpleShowAnimation.
class MultipleLineShowAnimation : public SimpleShowAnimation {
public:
    enum class AnimationType { Normal, MirrorY, Negative };
    friend const EnumTable& DescribeEnum(AnimationType);

protected:
    void SetStartState(int index, int rank, AnimationData& data) override;

private:
    Setting<bool> _multipleLine{this, "_multipleLine"};
    Setting<AnimationType> _animationType{this, "_animationType"};
};

// Each character of the text starts at a random place near its own place. The random place is different each time.
class FromRandomAnimation : public KineticTypoAnimationBase {
protected:
    void SetStartState(int index, int rank, AnimationData& data) override;
};

// The characters of the text start at one offset, reach their places halfway through the animation, and then move on to
// a second offset.
class ShowAndHideAnimation : public KineticTypoAnimationBase {
protected:
    void SetStartState(int index, int rank, AnimationData& data) override;
    CharacterPose PoseAt(const AnimationData& data, float time) const override;

private:
    Setting<Vector3> _startPosition{this, "_startPosition"};
    Setting<Vector3> _endPosition{this, "_endPosition"};
};

} // namespace KineticTypo
