#include "framework/extensions/TextureExtensions.h"

#include "core/Numbers.h"

namespace Orvel::Extensions {

namespace {

// Returns the colour at a point between pixels, where (0, 0) is the bottom left pixel. Beyond the last column and row,
// the colours of the edge are repeated.
Color Interpolate(const Bitmap& source, float x, float y)
{
    const int left = FloorToInt(x);
    const int lower = FloorToInt(y);
    const auto alongRow = [&](int rowFromBottom) {
        const int row = std::max(0, source.Height() - 1 - rowFromBottom);
        const int right = std::min(left + 1, source.Width() - 1);
        return LerpUnclamped(source.Pixel(left, row), source.Pixel(right, row), x - static_cast<float>(left));
    };
    return LerpUnclamped(alongRow(lower), alongRow(lower + 1), y - static_cast<float>(lower));
}

} // namespace

std::shared_ptr<Picture> TextureExtensions::ToSprite(std::shared_ptr<Texture> texture, std::optional<Box> rect,
                                                     Margins border, Vector2 pivot)
{
    return Picture::From(std::move(texture), {.region = rect, .border = border, .pivot = pivot});
}

void TextureExtensions::Resize(Texture& texture, float rate)
{
    const Bitmap source = texture.ReadPixels();
    const Vector2 size = texture.Size() * rate;
    Bitmap resized(std::max(1, Truncate(size.x)), std::max(1, Truncate(size.y)));
    const auto inSource = [](int index, int sourceSide, int side) {
        return static_cast<float>(index) * static_cast<float>(sourceSide - 1) / static_cast<float>(side);
    };
    for (int row = 0; row < resized.Height(); ++row) {
        const float y = inSource(row, source.Height(), resized.Height());
        for (int column = 0; column < resized.Width(); ++column) {
            const float x = inSource(column, source.Width(), resized.Width());
            resized.SetPixel(column, resized.Height() - 1 - row, Interpolate(source, x, y));
        }
    }
    texture.SetPixels(std::move(resized));
}

} // namespace Orvel::Extensions
