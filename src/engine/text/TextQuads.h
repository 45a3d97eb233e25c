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

// One character as it is drawn. Corners run bottom left, top left, top right, bottom right.
struct TextCharacter {
    char32_t code = 0;
    int line = 0;
    bool isWhiteSpace = false;
    bool isVisible = false; // false for what has no ink or is cut off
    std::array<Vector3, 4> vertices;
    std::array<Color, 4> colors;
};

// The quads of a laid-out text, and the mesh that paints them.
class TextQuads {
public:
    struct Paint {
        Vector2 origin; // of the frame
        Color color;    // markup replaces it, but for its opacity
        TextGradient gradient;
        std::span<const std::shared_ptr<Picture>> sprites;
    };

    // Makes some of the glyphs that no text has needed yet, and tells whether all characters have theirs.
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
        int character = 0; // with which it appears
    };
    struct Layer;

    void PlaceGlyph(const ShapedCharacter& character, Vector2 pen, float scale, Color color, TextGradient gradient);
    void PlaceSprite(const Picture& sprite, Box room, float opacity);
    void AddLayer(Mesh& mesh, const Layer& layer, int count) const;

    // One of each for every character, then for every ellipsis.
    std::vector<TextCharacter> _quads;
    std::vector<Ink> _inks;
    std::size_t _characterCount = 0;
};

} // namespace Engine
