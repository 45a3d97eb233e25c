#pragma once

#include "engine/math/Color.h"
#include "engine/math/Vector2.h"

#include <cstdint>
#include <span>
#include <vector>

namespace Engine {

enum class PixelFormat {
    Rgba,  // four bytes, not premultiplied
    Alpha, // one byte, the opacity of white; shaders find it in every channel
};

// Pixels in memory. Rows run from the top down, as in picture files, and have no gaps between them.
class Bitmap {
public:
    Bitmap() = default;
    // All transparent.
    Bitmap(int width, int height, PixelFormat format = PixelFormat::Rgba);
    Bitmap(int width, int height, Color color);

    int Width() const { return _width; }
    int Height() const { return _height; }
    PixelFormat Format() const { return _format; }
    int BytesPerPixel() const { return _format == PixelFormat::Rgba ? 4 : 1; }
    bool IsEmpty() const { return _bytes.empty(); }

    std::span<std::uint8_t> Bytes() { return _bytes; }
    std::span<const std::uint8_t> Bytes() const { return _bytes; }
    std::span<std::uint8_t> Row(int row);
    std::span<const std::uint8_t> Row(int row) const;

    // Pixels outside read as transparent and take no colour.
    Color Pixel(int column, int row) const;
    void SetPixel(int column, int row, Color color);
    // By a point from bottom left, as screen points are.
    Color ColorAt(Vector2 point) const;

    // Replaces the pixels under `source`, which must fit and have this format.
    void Paste(const Bitmap& source, int column, int row);
    // Each new pixel is the mean of those that it covers.
    Bitmap Resized(int width, int height) const;

    bool operator==(const Bitmap&) const = default;

private:
    bool Contains(int column, int row) const;

    int _width = 0;
    int _height = 0;
    PixelFormat _format = PixelFormat::Rgba;
    std::vector<std::uint8_t> _bytes;
};

} // namespace Engine
