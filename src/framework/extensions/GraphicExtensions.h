#pragma once

#include "core/Numbers.h"
#include "engine/graphics/Graphic.h"

namespace Orvel::Extensions {

class GraphicExtensions {
public:
    static void SetAlpha(Ref<Graphic> graphic, float alpha) { graphic->SetAlpha(Clamp01(alpha)); }
    static void SetRGB(Ref<Graphic> graphic, Color color) { graphic->SetColor(color.WithAlpha(graphic->Alpha())); }
};

// Sprites are graphics, so they need no functions of their own.
using SpriteExtensions = GraphicExtensions;

} // namespace Orvel::Extensions
