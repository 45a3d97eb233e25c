#include "ui/text/kinetic/KineticTypoAnimationBase.h"

#include "core/Random.h"
#include "core/Utf8.h"
#include "engine/app/Clock.h"
#include "engine/tasks/Waits.h"

#include <numeric>

REGISTER_COMPONENT(KineticTypo::KineticTypoAnimationBase);

namespace KineticTypo {

void KineticTypoAnimationBase::SetTotalDuration(float seconds)
{
    if (const std::size_t length = Utf8::Length(_text->Text()))
        _intervalText = (seconds - DefaultDuration) / static_cast<float>(length);
}

void KineticTypoAnimationBase::ChangeTextColors(Color color)
{
    for (AnimationData& data : _animationDataList) {
        for (Color& corner : data.Source.colors)
            corner = color.WithAlpha(corner.a);
    }
}

Task<> KineticTypoAnimationBase::PlayAsync(CancelToken token)
{
    Begin();
    const double startTime = Clock::Time();
    while (!Show(static_cast<float>(Clock::Time() - startTime)))
        co_await NextFrame(token);
}

CharacterPose KineticTypoAnimationBase::PoseAt(const AnimationData& data, float time) const
{
    return {data.StartPositionOffset * (1 - _positionCurve->Evaluate(time)), _colorCurve->Evaluate(time)};
}

void KineticTypoAnimationBase::Begin()
{
    _text->ResetCharacters();
    const std::span<TextCharacter> characters = _text->Characters();

    std::vector<int> ranks(characters.size());
    std::iota(ranks.begin(), ranks.end(), 0);
    if (_randomizeOrder)
        Random(*_randomizeState).Shuffle(ranks);

    _animationDataList.resize(characters.size());
    for (int index = 0; index < std::ssize(characters); ++index) {
        _animationDataList[index] = {.Source = characters[index]};
        SetStartState(index, ranks[index], _animationDataList[index]);
    }
}

bool KineticTypoAnimationBase::Show(float seconds)
{
    // The label may have got a shorter text since the animation started.
    const std::span<TextCharacter> characters = _text->Characters();
    bool isComplete = true;
    for (std::size_t index = 0; index < std::min(characters.size(), _animationDataList.size()); ++index) {
        const AnimationData& data = _animationDataList[index];
        const float time = _speed * (seconds - data.TimeOffset) / DefaultDuration;
        isComplete &= time > _positionCurve->EndTime();
        if (data.Source.isWhiteSpace)
            continue;

        const CharacterPose pose = PoseAt(data, std::max(time, 0.f));
        for (std::size_t corner = 0; corner < data.Source.vertices.size(); ++corner) {
            characters[index].vertices[corner] = data.Source.vertices[corner] + pose.offset;
            characters[index].colors[corner] = data.Source.colors[corner].WithAlpha(time > 0 ? pose.alpha : 0);
        }
    }
    return isComplete;
}

} // namespace KineticTypo
