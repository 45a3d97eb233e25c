#pragma once

#include "core/Numbers.h"
#include "engine/graphics/Graphic.h"

namespace Orvel::Extensions {

// Changes one side of a graphic's colour and keeps the other.
class GraphicExtensions {
public:
    static void SetAlpha(Ref<Graphic> graphic, float alpha) { graphic->SetAlpha(Clamp01(alpha)); }
    static void SetRGB(Ref<Graphic> graphic, Color color) { graphic->SetColor(color.WithAlpha(graphic->Alpha())); }
};

// A sprite is a graphic too.
using SpriteExtensions = GraphicExtensions;

} // namespace Orvel::Extensions
