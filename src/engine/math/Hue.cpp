#include "engine/math/Hue.h"

#include <algorithm>
#include <cmath>

namespace Engine {
namespace {

float Brightest(Color color)
{
    return std::max({color.r, color.g, color.b});
}

float Range(Color color)
{
    return Brightest(color) - std::min({color.r, color.g, color.b});
}

} // namespace

float HueOf(Color color)
{
    const float range = Range(color);
    if (range <= 0)
        return 0;
    const float brightest = Brightest(color);
    const float sixths = color.r == brightest   ? (color.g - color.b) / range
                         : color.g == brightest ? 2 + (color.b - color.r) / range
                                                : 4 + (color.r - color.g) / range;
    return (sixths < 0 ? sixths + 6 : sixths) / 6;
}

Color WithHue(Color color, float hue)
{
    const float brightest = Brightest(color);
    return brightest > 0 ? Color::FromHsv(hue, Range(color) / brightest, brightest, color.a) : color;
}

} // namespace Engine
