#pragma once

// The ways in which the characters of a text can move into their places.

#include "ui/text/kinetic/KineticTypoAnimationBase.h"

namespace KineticTypo {

// All characters start at the same offset from their places.
class SimpleShowAnimation : public KineticTypoAnimationBase {
protected:
    void SetStartState(int index, int rank, AnimationData& data) override;

private:
    Setting<Vector3> _startPosition{this, "_startPosition"};
};

// Like SimpleShowAnimation, but with `_multipleLine`, the lines move differently. The first line starts at the offset.
// The lines in the middle do not move, and only fade in. The last line starts at the offset too, or at the opposite
// offset, depending on `_animationType`.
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

// Each character starts at a random place nearby. The place is different each time.
class FromRandomAnimation : public KineticTypoAnimationBase {
protected:
    void SetStartState(int index, int rank, AnimationData& data) override;
};

// The characters start at one offset, reach their places halfway through the animation, and then move on to a second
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
