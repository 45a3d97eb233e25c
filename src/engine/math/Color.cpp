#include "engine/math/Color.h"

#include <fmt/core.h>

#include <algorithm>
#include <array>
#include <cctype>
#include <charconv>
#include <cmath>
#include <ostream>

namespace Engine {
namespace {

struct NamedColor {
    std::string_view name;
    std::uint32_t rgb;
};

constexpr NamedColor NamedColors[] = {
    {"aqua", 0x00FFFF},     {"black", 0x000000},     {"blue", 0x0000FF},   {"brown", 0xA52A2A},   {"cyan", 0x00FFFF},
    {"darkblue", 0x0000A0}, {"fuchsia", 0xFF00FF},   {"gray", 0x808080},   {"green", 0x008000},   {"grey", 0x808080},
    {"lime", 0x00FF00},     {"lightblue", 0xADD8E6}, {"maroon", 0x800000}, {"magenta", 0xFF00FF}, {"navy", 0x000080},
    {"olive", 0x808000},    {"orange", 0xFFA500},    {"purple", 0x800080}, {"red", 0xFF0000},     {"silver", 0xC0C0C0},
    {"teal", 0x008080},     {"white", 0xFFFFFF},     {"yellow", 0xFFFF00},
};

std::optional<Color> ParseDigits(std::string_view digits)
{
    const std::size_t count = digits.size();
    if (count != 3 && count != 4 && count != 6 && count != 8)
        return std::nullopt;

    const std::size_t digitsPerChannel = count <= 4 ? 1 : 2;
    std::array<int, 4> channels{0, 0, 0, 255};
    for (std::size_t channel = 0; channel < count / digitsPerChannel; ++channel) {
        const char* first = digits.data() + channel * digitsPerChannel;
        unsigned value = 0;
        if (std::from_chars(first, first + digitsPerChannel, value, 16).ptr != first + digitsPerChannel)
            return std::nullopt;
        channels[channel] = int(digitsPerChannel == 1 ? value * 0x11 : value);
    }
    return Color::FromBytes(channels[0], channels[1], channels[2], channels[3]);
}

std::optional<Color> ParseName(std::string_view name)
{
    const auto sameLetter = [](unsigned char given, char lowerCase) { return std::tolower(given) == lowerCase; };
    for (const NamedColor& known : NamedColors) {
        if (std::ranges::equal(name, known.name, sameLetter))
            return Color::FromHex(known.rgb);
    }
    return std::nullopt;
}

long ToByte(float channel)
{
    return std::lround(std::clamp(channel, 0.0f, 1.0f) * 255);
}

} // namespace

Color Color::FromHsv(float hue, float saturation, float value, float alpha)
{
    const auto channel = [&](float offset) {
        const float sector = std::fmod(offset + (hue - std::floor(hue)) * 6, 6.0f);
        return value * (1 - saturation * std::clamp(std::min(sector, 4 - sector), 0.0f, 1.0f));
    };
    return {channel(5), channel(3), channel(1), alpha};
}

std::string Color::ToHex() const
{
    return fmt::format("#{:02X}{:02X}{:02X}{:02X}", ToByte(r), ToByte(g), ToByte(b), ToByte(a));
}

Color Lerp(Color from, Color to, float t)
{
    return LerpUnclamped(from, to, std::clamp(t, 0.0f, 1.0f));
}

Color LerpUnclamped(Color from, Color to, float t)
{
    return {std::lerp(from.r, to.r, t), std::lerp(from.g, to.g, t), std::lerp(from.b, to.b, t),
            std::lerp(from.a, to.a, t)};
}

std::optional<Color> ParseColor(std::string_view text)
{
    return text.starts_with('#') ? ParseDigits(text.substr(1)) : ParseName(text);
}

std::ostream& operator<<(std::ostream& stream, Color color)
{
    return stream << color.ToHex();
}

} // namespace Engine
