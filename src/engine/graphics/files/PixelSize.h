#pragma once

#include <cstdint>

namespace Engine {

struct PixelSize {
    int width = 0;
    int height = 0;
};

// Ask this before reserving memory for a picture, because even a small downloaded file may claim any size in its
// header.
constexpr bool IsDecodableSize(std::uint32_t width, std::uint32_t height)
{
    constexpr std::uint32_t LongestSide = 16384;
    constexpr std::uint32_t MostPixels = 8192 * 8192;
    return width > 0 && height > 0 && width <= LongestSide && height <= LongestSide && width * height <= MostPixels;
}

} // namespace Engine
