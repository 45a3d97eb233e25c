#pragma once

#include <cstdint>
#include <map>
#include <memory>
#include <tuple>

#include "engine/math/Box.h"

namespace Engine {

class FontFace;
class Texture;

struct AtlasGlyph {
    std::shared_ptr<Texture> page; // null for a glyph without ink
    Box uv;
    Box bounds;      // in ems from the pen, with the margin of its distance field
    float slope = 0; // by how much the field changes per unit of texture coordinates
};

// The distance fields of all glyphs that were ever shown, packed into textures. Its entries never move.
class GlyphAtlas {
public:
    // How far, in ems, a field reaches beyond its glyph: the most that an outline and a blur can take together.
    static constexpr float Reach = 1.0f / 6;

    static GlyphAtlas& Shared();

    // Large type gets a finer field, which keeps its corners sharp.
    const AtlasGlyph& Get(const FontFace& face, std::uint32_t glyph, float typeSize);
    std::size_t GlyphCount() const { return _glyphs.size(); }

private:
    AtlasGlyph Add(const FontFace& face, std::uint32_t glyph, int pixelsPerEm);
    void MakeRoom(int width, int height);

    std::map<std::tuple<const FontFace*, std::uint32_t, int>, AtlasGlyph> _glyphs;
    // Glyphs are put on shelves, from left to right and from the top down.
    std::shared_ptr<Texture> _page;
    int _column = 0;
    int _shelfTop = 0;
    int _shelfHeight = 0;
};

} // namespace Engine
