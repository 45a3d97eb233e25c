#include "ui/effects/TransitionEffect.h"

#include "core/Numbers.h"
#include "engine/graphics/Graphic.h"
#include "engine/graphics/Material.h"

REGISTER_COMPONENT(TransitionEffect);

void TransitionEffect::SetEffectFactor(float factor)
{
    _effectFactor = factor = Clamp01(factor);
    for (const Ref<Graphic>& graphic : GetNode()->FindAll<Graphic>(WithInactive)) {
        graphic->SetEnabled(factor > 0);
        if (graphic->GetNode() != GetNode()) {
            graphic->SetTint(Color::White.WithAlpha(factor * factor));
            continue;
        }
        const auto material = std::make_shared<Material>("QZV/UI/Transition");
        material->SetFloat("_Factor", factor);
        graphic->SetMaterial(material);
    }
}
