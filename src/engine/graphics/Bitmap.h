#pragma once

#include "engine/math/Color.h"
#include "engine/math/Vector2.h"

#include <cstdint>
#include <span>
#include <vector>

namespace Engine {

enum class PixelFormat {
    Rgba,  // four bytes, not premultiplied
    Alpha, // one byte, the opacity; shaders read a premultiplied white pixel, with this value in all four channels
};

// Pixels in memory. The first row is the top one, as in picture files. There are no gaps between rows.
class Bitmap {
public:
    Bitmap() = default;
    // All pixels are transparent at first.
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

    // Outside of the bitmap, Pixel() returns a transparent colour, and SetPixel() does nothing.
    Color Pixel(int column, int row) const;
    void SetPixel(int column, int row, Color color);
    // Returns the colour at `point`, whose y is measured from the bottom edge. Pixel(), in contrast, counts rows from
    // the top.
    Color ColorAt(Vector2 point) const;

    // Copies `source` into this bitmap, so that its top left pixel comes to `column` and `row`. Throws when `source`
    // would reach beyond an edge, or has another pixel format.
    void Paste(const Bitmap& source, int column, int row);
    // Scales the picture. Each new pixel is the average of the old pixels that it covers.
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
