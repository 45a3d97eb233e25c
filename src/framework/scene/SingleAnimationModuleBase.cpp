#include "framework/scene/SingleAnimationModuleBase.h"

#include "engine/motion/ClipPlayer.h"

namespace Orvel::Scene {

REGISTER_COMPONENT(SingleAnimationModuleBase, ModuleBase);

void SingleAnimationModuleBase::OnWake()
{
    _animation = GetNode()->Get<ClipPlayer>();
    if (!_animation || _animation->States().empty())
        throw std::logic_error(GetType().Name() + " needs a ClipPlayer with a clip");
    Play(0, 0);
}

Task<> SingleAnimationModuleBase::OpenAsync()
{
    Play(0, 1);
    return _animation->Finished();
}

Task<> SingleAnimationModuleBase::CloseAsync()
{
    Play(1, -1);
    return _animation->Finished();
}

void SingleAnimationModuleBase::Play(float fraction, float speed)
{
    ClipState& state = _animation->States().front();
    state.SetNormalizedTime(fraction);
    state.speed = speed;
    _animation->Play(state.Name());
    _animation->Sample();
}

} // namespace Orvel::Scene
