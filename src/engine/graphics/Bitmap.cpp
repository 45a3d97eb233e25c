#include "engine/graphics/Bitmap.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace Engine {
namespace {

std::uint8_t ToByte(float channel)
{
    return std::uint8_t(std::clamp(channel, 0.0f, 1.0f) * 255 + 0.5f);
}

// Returns how much of the pixel from `index` to `index + 1` lies between `from` and `to`, as a fraction.
float Coverage(int index, float from, float to)
{
    return std::min(float(index + 1), to) - std::max(float(index), from);
}

} // namespace

Bitmap::Bitmap(int width, int height, PixelFormat format) : _width(width), _height(height), _format(format)
{
    if (width < 0 || height < 0)
        throw std::invalid_argument("A bitmap cannot have a negative size");
    _bytes.resize(std::size_t(width) * height * BytesPerPixel());
}

Bitmap::Bitmap(int width, int height, Color color) : Bitmap(width, height)
{
    for (int row = 0; row < height; ++row) {
        for (int column = 0; column < width; ++column)
            SetPixel(column, row, color);
    }
}

std::span<std::uint8_t> Bitmap::Row(int row)
{
    const std::size_t length = std::size_t(_width) * BytesPerPixel();
    return Bytes().subspan(row * length, length);
}

std::span<const std::uint8_t> Bitmap::Row(int row) const
{
    const std::size_t length = std::size_t(_width) * BytesPerPixel();
    return Bytes().subspan(row * length, length);
}

Color Bitmap::Pixel(int column, int row) const
{
    if (!Contains(column, row))
        return Color::Clear;
    const std::uint8_t* pixel = &Row(row)[column * BytesPerPixel()];
    if (_format == PixelFormat::Alpha)
        return Color::FromBytes(255, 255, 255, pixel[0]);
    return Color::FromBytes(pixel[0], pixel[1], pixel[2], pixel[3]);
}

void Bitmap::SetPixel(int column, int row, Color color)
{
    if (!Contains(column, row))
        return;
    std::uint8_t* pixel = &Row(row)[column * BytesPerPixel()];
    if (_format == PixelFormat::Rgba) {
        *pixel++ = ToByte(color.r);
        *pixel++ = ToByte(color.g);
        *pixel++ = ToByte(color.b);
    }
    *pixel = ToByte(color.a);
}

Color Bitmap::ColorAt(Vector2 point) const
{
    return Pixel(int(std::floor(point.x)), _height - 1 - int(std::floor(point.y)));
}

void Bitmap::Paste(const Bitmap& source, int column, int row)
{
    if (source._format != _format)
        throw std::invalid_argument("Only a bitmap with the same pixel format can be pasted");
    if (column < 0 || row < 0 || column + source._width > _width || row + source._height > _height)
        throw std::out_of_range("The pasted bitmap goes beyond the edge of this one");
    for (int sourceRow = 0; sourceRow < source._height; ++sourceRow)
        std::ranges::copy(source.Row(sourceRow), Row(row + sourceRow).begin() + column * BytesPerPixel());
}

Bitmap Bitmap::Resized(int width, int height) const
{
    Bitmap resized(width, height, _format);
    const Vector2 step{float(_width) / float(width), float(_height) / float(height)};
    for (int row = 0; row < height; ++row) {
        for (int column = 0; column < width; ++column) {
            const Vector2 from = Vector2{float(column), float(row)} * step;
            const Vector2 to = from + step;
            // Weights each colour by its opacity. Otherwise the invisible colours of transparent pixels would appear at
            // the edges.
            Color sum = Color::Clear;
            for (int y = int(from.y); float(y) < to.y; ++y) {
                for (int x = int(from.x); float(x) < to.x; ++x) {
                    const Color pixel = Pixel(x, y);
                    sum = sum + pixel.WithAlpha(1) * (pixel.a * Coverage(x, from.x, to.x) * Coverage(y, from.y, to.y));
                }
            }
            if (sum.a > 0)
                resized.SetPixel(column, row, (sum * (1 / sum.a)).WithAlpha(sum.a / (step.x * step.y)));
        }
    }
    return resized;
}

bool Bitmap::Contains(int column, int row) const
{
    return column >= 0 && column < _width && row >= 0 && row < _height;
}

} // namespace Engine
