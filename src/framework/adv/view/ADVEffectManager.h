#pragma once

#include "framework/adv/view/ADVViewAnimationEffect.h"
#include "framework/adv/view/ADVViewShaderEffect.h"

namespace Orvel::ADV {

enum class ADVEffectType { Shader, Animation, Particle };

// The layer of the effects that cover the stage.
class ADVEffectManager : public Component {
public:
    // For ADVEffectType::Particle, nothing is shown.
    Task<> ShowAsync(ADVEffectType effectType, const std::string& effectName);
    void Hide();

private:
    Wired<ADVViewShaderEffect> _shaderEffect{this, "_shaderEffect"};
    Wired<ADVViewAnimationEffect> _animationEffect{this, "_animationEffect"};
};

} // namespace Orvel::ADV
