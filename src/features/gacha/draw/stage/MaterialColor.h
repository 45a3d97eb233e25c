#pragma once

#include "engine/graphics/Graphic.h"

// Changes a colour in the material of one graphic. The graphic gets its own copy of the material, so that other
// graphics with the same material do not change. Does nothing if the graphic has no material.
inline void SetMaterialColor(const Ref<Graphic>& graphic, std::string_view name, Color color)
{
    if (!graphic->GetMaterial())
        return;
    const auto material = std::make_shared<Material>(*graphic->GetMaterial());
    material->SetColor(name, color);
    graphic->SetMaterial(material);
}
