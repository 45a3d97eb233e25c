#include "live/stage/Audience.h"

#include "core/Numbers.h"
#include "core/Random.h"

REGISTER_COMPONENT(Audience);

void Audience::OnStart()
{
    for (ClipState& state : _animation->States())
        state.speed = Random::Shared().Float(0.2f, 0.5f);
}

void Audience::SetAnimation(int index)
{
    if (const auto states = _animation->States(); index >= 0 && index < std::ssize(states))
        _animation->CrossFade(states[index].Name(), 0.1f);
}

void Audience::SetAnimationTime(float time)
{
    for (ClipState& state : _animation->States()) {
        if (!state.enabled)
            continue;
        const float nearest = state.NormalizedTime() - Round(state.NormalizedTime() - time);
        state.SetNormalizedTime(nearest + (time - nearest) * 0.2f);
    }
}

void Audience::SetColor(Color main, Color sub)
{
    for (const Tween& fade : _fades)
        fade.Stop();
    _fades = {Animate(this, Animated::ColorOf(_mainColorRenderer), main, 0.5f, {.ease = Ease::Linear}),
              Animate(this, Animated::ColorOf(_subColorRenderer), sub, 0.5f, {.ease = Ease::Linear})};
}

// The colours change in every frame. They are set as tints, because a tint does not need a new mesh.
void Audience::SetLightColors(Color first, Color second)
{
    _lightRenderer1->SetTint(first);
    _lightRenderer2->SetTint(second);
}
