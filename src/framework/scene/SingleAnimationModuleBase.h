#pragma once

#include "framework/scene/ModuleBase.h"

namespace Engine {
class ClipPlayer;
}

namespace Orvel::Scene {

// A module with one animation, the first clip of its node's ClipPlayer. The clip plays forwards when the module opens,
// and backwards when it closes.
class SingleAnimationModuleBase : public ModuleBase {
public:
    Task<> OpenAsync() override;
    Task<> CloseAsync() override;

protected:
    SingleAnimationModuleBase() = default;

    void OnWake() final;

private:
    void Play(float fraction, float speed);

    Ref<ClipPlayer> _animation;
};

} // namespace Orvel::Scene

using Orvel::Scene::SingleAnimationModuleBase;
