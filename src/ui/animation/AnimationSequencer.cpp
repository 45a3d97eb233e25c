#include "ui/animation/AnimationSequencer.h"

REGISTER_COMPONENT(AnimationSequencer);

bool AnimationSequencer::Play(std::optional<int> index)
{
    _currentStateIndex = index.value_or(_currentStateIndex);
    const std::span<ClipState> states = Animation()->States();
    if (_currentStateIndex < 0 || _currentStateIndex >= std::ssize(states))
        return false;
    Animation()->Play(states[_currentStateIndex++].Name());
    return true;
}

Task<> AnimationSequencer::PlayAsync(std::optional<int> index)
{
    return Play(index) ? Animation()->Finished() : Task<>();
}

Ref<ClipPlayer> AnimationSequencer::Animation() const
{
    return GetNode()->Get<ClipPlayer>();
}
