#include "features/cards/illust/PremiumCardCharacterOutline.h"

#include "engine/graphics/Material.h"
#include "features/cards/illust/PremiumCard.h"

REGISTER_COMPONENT(PremiumCardCharacterOutline);

void PremiumCardCharacterOutline::Show(const std::shared_ptr<Texture>& figure)
{
    constexpr float Outside = 1;
    const auto material = std::make_shared<Material>("QZV/SpriteOutline");
    material->SetFloat("_OutlineType", Outside);
    material->SetFloat("_OutlineWidth", _outlineWidth);
    material->SetColor("_OutlineColor", _outlineColor);

    const auto outlined =
        std::make_shared<RenderTexture>(PremiumCard::RenderTextureWidth, PremiumCard::RenderTextureHeight);
    Blit(figure, *outlined, material);
    _renderer->SetTexture(outlined);
}
