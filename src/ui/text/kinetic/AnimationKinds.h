#pragma once

// The ways in which the characters of a text can move into their places.

#include "ui/text/kinetic/KineticTypoAnimationBase.h"

namespace KineticTypo {

// All characters come from the same offset.
class SimpleShowAnimation : public KineticTypoAnimationBase {
protected:
    void SetStartState(int index, int rank, AnimationData& data) override;

private:
    Setting<Vector3> _startPosition{this, "_startPosition"};
};

// With `_multipleLine`, `_animationType` mirrors the offset for the last line, and the lines between the first and the
// last only fade in.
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

// Each character comes from a random place nearby, which is different in every play.
class FromRandomAnimation : public KineticTypoAnimationBase {
protected:
    void SetStartState(int index, int rank, AnimationData& data) override;
};

// The characters come from one offset, reach their places in the middle of the curve, and leave towards a second
// offset.
class ShowAndHideAnimation : public KineticTypoAnimationBase {
protected:
    void SetStartState(int index, int rank, AnimationData& data) override;
    CharacterPose PoseAt(const AnimationData& data, float time) const override;

private:
    Setting<Vector3> _startPosition{this, "_startPosition"};
    Setting<Vector3> _endPosition{this, "_endPosition"};
};

} // namespace KineticTypo
