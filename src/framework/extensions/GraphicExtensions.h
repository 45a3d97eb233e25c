#pragma once

#include "core/Numbers.h"
#include "engine/graphics/Graphic.h"

namespace Orvel::Extensions {

// Sets either the opacity of a graphic or its red, green and blue, and leaves the rest of its colour as it is.
class GraphicExtensions {
public:
    static void SetAlpha(Ref<Graphic> graphic, float alpha) { graphic->SetAlpha(Clamp01(alpha)); }
    static void SetRGB(Ref<Graphic> graphic, Color color) { graphic->SetColor(color.WithAlpha(graphic->Alpha())); }
};

// Sprites are graphics, so they need no functions of their own.
using SpriteExtensions = GraphicExtensions;

} // namespace Orvel::Extensions
