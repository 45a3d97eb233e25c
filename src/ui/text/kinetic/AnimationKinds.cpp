#include "ui/text/kinetic/AnimationKinds.h"

#include "core/Random.h"

REGISTER_COMPONENT(KineticTypo::SimpleShowAnimation, KineticTypo::KineticTypoAnimationBase);
REGISTER_COMPONENT(KineticTypo::MultipleLineShowAnimation, KineticTypo::SimpleShowAnimation);
REGISTER_COMPONENT(KineticTypo::FromRandomAnimation, KineticTypo::KineticTypoAnimationBase);
REGISTER_COMPONENT(KineticTypo::ShowAndHideAnimation, KineticTypo::KineticTypoAnimationBase);

namespace KineticTypo {

void SimpleShowAnimation::SetStartState(int, int rank, AnimationData& data)
{
    data.TimeOffset = SecondsUntil(rank);
    data.StartPositionOffset = _startPosition;
}

const EnumTable& DescribeEnum(MultipleLineShowAnimation::AnimationType)
{
    using enum MultipleLineShowAnimation::AnimationType;
    static const EnumTable table{{Normal, "Normal"}, {MirrorY, "MirrorY"}, {Negative, "Negative"}};
    return table;
}

void MultipleLineShowAnimation::SetStartState(int index, int rank, AnimationData& data)
{
    SimpleShowAnimation::SetStartState(index, rank, data);
    if (!_multipleLine || data.Source.line == 0)
        return;

    Vector3& offset = data.StartPositionOffset;
    if (data.Source.line < LineCount() - 1)
        offset = {};
    else if (_animationType == AnimationType::MirrorY)
        offset.y = -offset.y;
    else if (_animationType == AnimationType::Negative)
        offset = -offset;
}

void FromRandomAnimation::SetStartState(int index, int, AnimationData& data)
{
    const auto atLeast = [](float distance) {
        Random& random = Random::Shared();
        return random.Float(distance, 10) * (random.Int(0, 2) == 0 ? -1.f : 1.f);
    };
    data.TimeOffset = SecondsUntil(index);
    data.StartPositionOffset = {atLeast(5), atLeast(2), 0};
}

void ShowAndHideAnimation::SetStartState(int index, int, AnimationData& data)
{
    data.TimeOffset = SecondsUntil(index);
    data.StartPositionOffset = _startPosition;
    data.EndPositionOffset = _endPosition;
}

CharacterPose ShowAndHideAnimation::PoseAt(const AnimationData& data, float time) const
{
    const float pastPlace = 2 * _positionCurve->Evaluate(time) - 1;
    return {time < 0.5f ? data.StartPositionOffset * -pastPlace : data.EndPositionOffset * pastPlace};
}

} // namespace KineticTypo
