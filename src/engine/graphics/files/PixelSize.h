#pragma once

#include <cstdint>

namespace Engine {

struct PixelSize {
    int width = 0;
    int height = 0;
};

// Whether a picture of this size may be decoded. Check this before you reserve memory, because the header of a small
// downloaded file may claim any size.
constexpr bool IsDecodableSize(std::uint32_t width, std::uint32_t height)
{
    constexpr std::uint32_t LongestSide = 16384;
    constexpr std::uint32_t MostPixels = 8192 * 8192;
    return width > 0 && height > 0 && width <= LongestSide && height <= LongestSide && width * height <= MostPixels;
}

} // namespace Engine
