#include "framework/adv/view/ADVEffectManager.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVEffectManager);

Task<> ADVEffectManager::ShowAsync(ADVEffectType effectType, const std::string& effectName)
{
    if (effectType == ADVEffectType::Shader)
        return _shaderEffect->ShowAsync(effectName);
    return effectType == ADVEffectType::Animation ? _animationEffect->ShowAsync(effectName) : Task<>();
}

void ADVEffectManager::Hide()
{
    _shaderEffect->Hide();
    _animationEffect->Hide();
}

} // namespace Orvel::ADV
