#include "engine/text/TextQuads.h"

#include <algorithm>
#include <optional>

#include "engine/graphics/Material.h"
#include "engine/graphics/Picture.h"
#include "engine/text/GlyphAtlas.h"
#include "engine/text/TextLayout.h"

namespace Engine {

namespace {

// The lower and upper edge of Chinese characters, and the box for a sprite. The unit is the font size, and the baseline
// is at height 0.
constexpr float InkBottom = -0.1f;
constexpr float InkTop = 0.84f;
constexpr Box SpriteRoom{0.02f, -0.18f, 1.1f, 1.1f};

template <class Point> std::array<Point, 4> CornersOf(Box box)
{
    return {box.Min(), Vector2{box.Left(), box.Top()}, box.Max(), Vector2{box.Right(), box.Bottom()}};
}

bool HasGlyph(const ShapedCharacter& character)
{
    return character.face && !character.isWhiteSpace && character.glyph.index != ShapedGlyph::Nothing;
}

const std::shared_ptr<Material>& GlyphMaterial()
{
    static const auto material = std::make_shared<Material>("Text");
    return material;
}

} // namespace

struct TextQuads::Layer {
    std::optional<Color> color; // when empty, each character has its own colour
    Vector2 offset;
    float widening = 0;
    float blur = 0;
};

bool TextQuads::PrepareGlyphs(const ShapedText& text, const TextLayout& layout)
{
    constexpr std::size_t GlyphsAtOnce = 16;
    GlyphAtlas& atlas = GlyphAtlas::Shared();
    const std::size_t enough = atlas.GlyphCount() + GlyphsAtOnce;
    for (int i = 0; i < text.Length(); ++i) {
        const ShapedCharacter& character = text.Characters()[i];
        if (!layout.IsShown(i) || !HasGlyph(character))
            continue;
        atlas.Get(*character.face, character.glyph.index, character.size * layout.Scale());
        if (atlas.GlyphCount() == enough)
            return false;
    }
    return true;
}

void TextQuads::Build(const ShapedText& text, const TextLayout& layout, const Paint& paint)
{
    _quads.clear();
    _inks.clear();
    _characterCount = text.Characters().size();
    const auto colorOf = [&](int index) {
        const std::optional<Color>& marked = text.Marked().characters[index].color;
        return marked ? marked->WithAlpha(marked->a * paint.color.a) : paint.color;
    };

    for (int i = 0; i < text.Length(); ++i) {
        const MarkedCharacter& marked = text.Marked().characters[i];
        const ShapedCharacter& shaped = text.Characters()[i];
        const TextLayout::Place& place = layout.Places()[i];
        _quads.push_back({.code = marked.code, .line = place.line, .isWhiteSpace = shaped.isWhiteSpace});
        _inks.push_back({.character = i});
        if (!layout.IsShown(i) || shaped.isWhiteSpace)
            continue;

        const Vector2 pen = paint.origin + Vector2{place.left, layout.Lines()[place.line].baseline};
        const float size = shaped.size * layout.Scale();
        if (marked.sprite < 0)
            PlaceGlyph(shaped, pen, layout.Scale(), colorOf(i), paint.gradient);
        else if (marked.sprite < std::ssize(paint.sprites) && paint.sprites[marked.sprite])
            PlaceSprite(*paint.sprites[marked.sprite],
                        Box::FromSize(pen + SpriteRoom.Min() * size, SpriteRoom.Size() * size), paint.color.a);
    }

    for (const TextLine& line : layout.Lines()) {
        if (!line.hasEllipsis)
            continue;
        const ShapedCharacter ellipsis = text.Ellipsis(line.size);
        _quads.emplace_back();
        _inks.push_back({.character = line.shownEnd});
        PlaceGlyph(ellipsis, paint.origin + Vector2{line.left + line.width - ellipsis.width, line.baseline}, 1,
                   colorOf(std::max(line.shownEnd - 1, 0)), paint.gradient);
    }
}

void TextQuads::PlaceGlyph(const ShapedCharacter& character, Vector2 pen, float scale, Color color,
                           TextGradient gradient)
{
    if (!HasGlyph(character))
        return;
    const float size = character.size * scale;
    const AtlasGlyph& glyph = GlyphAtlas::Shared().Get(*character.face, character.glyph.index, size);
    if (!glyph.page)
        return;

    const Box bounds = glyph.bounds.Moved({character.glyph.offsetX, character.glyph.offsetY});
    const auto colorAt = [&](float height) {
        return color * LerpUnclamped(gradient.bottom, gradient.top, (height - InkBottom) / (InkTop - InkBottom));
    };
    TextCharacter& quad = _quads.back();
    quad.isVisible = true;
    quad.vertices = CornersOf<Vector3>(Box::FromSize(pen + bounds.Min() * size, bounds.Size() * size));
    quad.colors = {colorAt(bounds.Bottom()), colorAt(bounds.Top()), colorAt(bounds.Top()), colorAt(bounds.Bottom())};
    _inks.back() = {glyph.page, glyph.uv, size, glyph.slope, _inks.back().character};
}

void TextQuads::PlaceSprite(const Picture& sprite, Box room, float opacity)
{
    const Vector2 size = sprite.Size();
    TextCharacter& quad = _quads.back();
    quad.isVisible = true;
    quad.vertices = CornersOf<Vector3>(Box::FromCenter(room.Center(), size * (room.width / std::max(size.x, size.y))));
    quad.colors.fill(Color::White.WithAlpha(opacity));
    _inks.back() = {sprite.GetTexture(), sprite.Uv(), 0, 0, _inks.back().character};
}

void TextQuads::AddTo(Mesh& mesh, const FontMaterial& material, int count) const
{
    const auto& [outline, shadow, gradient] = material;
    if (shadow.color.a > 0)
        AddLayer(mesh, {shadow.color, shadow.offset, outline.width, shadow.blur}, count);
    if (outline.color.a > 0 && outline.width > 0)
        AddLayer(mesh, {.color = outline.color, .widening = outline.width}, count);
    AddLayer(mesh, {}, count);
}

void TextQuads::AddLayer(Mesh& mesh, const Layer& layer, int count) const
{
    for (std::size_t i = 0; i < _quads.size(); ++i) {
        const TextCharacter& quad = _quads[i];
        const Ink& ink = _inks[i];
        const bool isSprite = ink.typeSize == 0;
        if (!quad.isVisible || !ink.texture || ink.character >= count || (isSprite && layer.color))
            continue;

        // The shader compares values of the distance field, which change by 0.5 across the margin around a glyph. So
        // the widening and the blur, which are lengths, are converted to such values.
        Vector3 edge{0, 0, ink.slope};
        if (!isSprite) {
            const float perUnit = 0.5f / (GlyphAtlas::Reach * ink.typeSize);
            constexpr float Furthest = 0.44f;
            edge.x = std::min(layer.widening * perUnit, Furthest);
            edge.y = std::min(layer.blur * perUnit, Furthest - edge.x);
        }

        const std::array<Vector2, 4> uv = CornersOf<Vector2>(ink.uv);
        const auto corner = [&](int k) {
            const Color color =
                layer.color ? layer.color->WithAlpha(layer.color->a * quad.colors[k].a) : quad.colors[k];
            return Vertex{
                .position = quad.vertices[k] + Vector3(layer.offset), .color = color, .uv = uv[k], .extra = edge};
        };
        mesh.Use(ink.texture, isSprite ? nullptr : GlyphMaterial());
        mesh.AddQuad(corner(0), corner(1), corner(2), corner(3));
    }
}

} // namespace Engine
