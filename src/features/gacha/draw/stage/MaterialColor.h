#pragma once

#include "engine/graphics/Graphic.h"

// Gives a graphic a material of its own in which that colour is another. One without a material stays as it is.
inline void SetMaterialColor(const Ref<Graphic>& graphic, std::string_view name, Color color)
{
    if (!graphic->GetMaterial())
        return;
    const auto material = std::make_shared<Material>(*graphic->GetMaterial());
    material->SetColor(name, color);
    graphic->SetMaterial(material);
}
