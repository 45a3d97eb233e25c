#include "engine/text/GlyphAtlas.h"

#include <algorithm>

#include "engine/graphics/Texture.h"
#include "engine/text/DistanceField.h"

namespace Engine {

namespace {

constexpr int PageSize = 2048;
constexpr int NormalPixelsPerEm = 48;
constexpr int FinePixelsPerEm = 108;
constexpr float LargestNormalType = 56;

} // namespace

GlyphAtlas& GlyphAtlas::Shared()
{
    // Never destroyed, because static objects are destroyed after the graphics device, which the textures need.
    static GlyphAtlas* const atlas = new GlyphAtlas;
    return *atlas;
}

const AtlasGlyph& GlyphAtlas::Get(const FontFace& face, std::uint32_t glyph, float typeSize)
{
    const int pixelsPerEm = typeSize > LargestNormalType ? FinePixelsPerEm : NormalPixelsPerEm;
    const auto [entry, isNew] = _glyphs.try_emplace({&face, glyph, pixelsPerEm});
    if (isNew)
        entry->second = Add(face, glyph, pixelsPerEm);
    return entry->second;
}

AtlasGlyph GlyphAtlas::Add(const FontFace& face, std::uint32_t glyph, int pixelsPerEm)
{
    const float em = static_cast<float>(pixelsPerEm);
    const int spread = static_cast<int>(em * Reach + 0.5f);
    const GlyphBitmap field = ToDistanceField(face.Render(glyph, pixelsPerEm * DistanceFieldFineness), spread);
    if (field.pixels.empty())
        return {};

    Bitmap pixels(field.width, field.height, PixelFormat::Alpha);
    std::ranges::copy(field.pixels, pixels.Bytes().begin());
    MakeRoom(field.width, field.height);
    _page->WritePixels(pixels, _column, _shelfTop);

    const auto toVector = [](int x, int y) { return Vector2{static_cast<float>(x), static_cast<float>(y)}; };
    const Vector2 size = toVector(field.width, field.height);
    const Vector2 corner = toVector(_column, PageSize - _shelfTop - field.height);
    _column += field.width + 1;
    _shelfHeight = std::max(_shelfHeight, field.height + 1);
    return {_page, Box::FromSize(corner / PageSize, size / PageSize),
            Box::FromSize(toVector(field.left, field.top - field.height) / em, size / em),
            0.5f * PageSize / static_cast<float>(spread)};
}

void GlyphAtlas::MakeRoom(int width, int height)
{
    if (_column + width > PageSize) {
        _shelfTop += _shelfHeight;
        _column = _shelfHeight = 0;
    }
    if (!_page || _shelfTop + height > PageSize) {
        _page =
            std::make_shared<Texture>(Bitmap(PageSize, PageSize, PixelFormat::Alpha), TextureOptions{.readable = true});
        _column = _shelfTop = _shelfHeight = 0;
    }
}

} // namespace Engine
