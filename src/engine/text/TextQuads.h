#pragma once

#include <array>
#include <memory>
#include <span>
#include <vector>

#include "engine/graphics/Mesh.h"
#include "engine/text/FontMaterial.h"

namespace Engine {

class Picture;
class ShapedText;
class TextLayout;
struct ShapedCharacter;

// One character as it is drawn. The order of the corners is bottom left, top left, top right, bottom right.
struct TextCharacter {
    char32_t code = 0;
    int line = 0;
    bool isWhiteSpace = false;
    bool isVisible = false; // false when the character has no ink or is cut off
    std::array<Vector3, 4> vertices;
    std::array<Color, 4> colors;
};

// Makes the quads of a text that has been laid out, and adds them to a mesh.
class TextQuads {
public:
    struct Paint {
        Vector2 origin; // the bottom left corner of the TextFrame in which the text was laid out
        Color color;    // colours in the markup replace this one, but its opacity applies to them too
        TextGradient gradient;
        std::span<const std::shared_ptr<Picture>> sprites;
    };

    // Adds some of the text's missing glyphs to the glyph atlas. Returns false when glyphs may still be missing. In
    // this case, call it again, for example in the next frame.
    static bool PrepareGlyphs(const ShapedText& text, const TextLayout& layout);
    void Build(const ShapedText& text, const TextLayout& layout, const Paint& paint);

    std::span<TextCharacter> Characters() { return std::span(_quads).first(_characterCount); }

    // Adds the first `count` characters: all their shadows, then all outlines, then the glyphs themselves.
    void AddTo(Mesh& mesh, const FontMaterial& material, int count) const;

private:
    struct Ink {
        std::shared_ptr<Texture> texture;
        Box uv;
        float typeSize = 0; // 0 for a sprite
        float slope = 0;
        int character = 0; // the index in the text; AddTo() adds only characters with an index below `count`
    };
    struct Layer;

    void PlaceGlyph(const ShapedCharacter& character, Vector2 pen, float scale, Color color, TextGradient gradient);
    void PlaceSprite(const Picture& sprite, Box room, float opacity);
    void AddLayer(Mesh& mesh, const Layer& layer, int count) const;

    // Each list has one entry for every character, and then one for every ellipsis.
    std::vector<TextCharacter> _quads;
    std::vector<Ink> _inks;
    std::size_t _characterCount = 0;
};

} // namespace Engine
