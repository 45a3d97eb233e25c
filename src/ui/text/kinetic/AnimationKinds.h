#pragma once

// The ways in which the characters of a text can arrive.

#include "ui/text/kinetic/KineticTypoAnimationBase.h"

namespace KineticTypo {

// All come from the same offset.
class SimpleShowAnimation : public KineticTypoAnimationBase {
protected:
    void SetStartState(int index, int rank, AnimationData& data) override;

private:
    Setting<Vector3> _startPosition{this, "_startPosition"};
};

// The first line comes from the offset, the last from a mirror image of it, and those between only fade in.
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

// Each comes from a little way off, differently in every play.
class FromRandomAnimation : public KineticTypoAnimationBase {
protected:
    void SetStartState(int index, int rank, AnimationData& data) override;
};

// They pass through their places in the middle of the curve, and leave for a second offset.
class ShowAndHideAnimation : public KineticTypoAnimationBase {
protected:
    void SetStartState(int index, int rank, AnimationData& data) override;
    CharacterPose PoseAt(const AnimationData& data, float time) const override;

private:
    Setting<Vector3> _startPosition{this, "_startPosition"};
    Setting<Vector3> _endPosition{this, "_endPosition"};
};

} // namespace KineticTypo
