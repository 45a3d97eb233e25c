#pragma once

#include <cstdint>
#include <iosfwd>
#include <optional>
#include <string>
#include <string_view>

namespace Engine {

// Red, green, blue and opacity from 0 to 1, not premultiplied. White is the default, because multiplying by it changes
// nothing.
struct Color {
    float r = 1;
    float g = 1;
    float b = 1;
    float a = 1;

    static const Color White;
    static const Color Black;
    static const Color Gray;
    static const Color Clear;

    static constexpr Color FromBytes(int red, int green, int blue, int alpha = 255)
    {
        return {float(red) / 255, float(green) / 255, float(blue) / 255, float(alpha) / 255};
    }
    // Takes 0xRRGGBB, for example Color::FromHex(0xFF4FA8).
    static constexpr Color FromHex(std::uint32_t rgb, float alpha = 1)
    {
        return FromBytes(int(rgb >> 16 & 255), int(rgb >> 8 & 255), int(rgb & 255)).WithAlpha(alpha);
    }
    // Hue, saturation and value go from 0 to 1. A hue outside of this range is wrapped: 1.25 is the same as 0.25.
    static Color FromHsv(float hue, float saturation, float value, float alpha = 1);

    constexpr Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
    // Returns "#RRGGBBAA", which ParseColor() can read again.
    std::string ToHex() const;

    constexpr bool operator==(const Color&) const = default;
    constexpr Color operator+(Color other) const { return {r + other.r, g + other.g, b + other.b, a + other.a}; }
    constexpr Color operator-(Color other) const { return {r - other.r, g - other.g, b - other.b, a - other.a}; }
    constexpr Color operator*(Color other) const { return {r * other.r, g * other.g, b * other.b, a * other.a}; }
    constexpr Color operator*(float factor) const { return {r * factor, g * factor, b * factor, a * factor}; }
    constexpr Color& operator*=(Color other) { return *this = *this * other; }
};

inline constexpr Color Color::White{1, 1, 1, 1};
inline constexpr Color Color::Black{0, 0, 0, 1};
inline constexpr Color Color::Gray{0.5f, 0.5f, 0.5f, 1};
inline constexpr Color Color::Clear{0, 0, 0, 0};

Color Lerp(Color from, Color to, float t);
Color LerpUnclamped(Color from, Color to, float t);

// "#" with 3, 4, 6 or 8 hexadecimal digits, or a plain name such as "red". Empty when the text is neither.
std::optional<Color> ParseColor(std::string_view text);

std::ostream& operator<<(std::ostream& stream, Color color);

} // namespace Engine
