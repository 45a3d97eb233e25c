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
    Box bounds;      // relative to the pen's position, in ems; includes the margin of the distance field
    float slope = 0; // by how much the distance field changes per unit of texture coordinates
};

// Holds the distance fields of all glyphs that have ever been shown, packed into textures. References to its entries
// stay valid.
class GlyphAtlas {
public:
    // How far a distance field reaches beyond its glyph, in ems. An outline and a blur together cannot be wider than
    // this.
    static constexpr float Reach = 1.0f / 6;

    static GlyphAtlas& Shared();

    // Returns the entry of this glyph, and creates it if necessary. For large type, the glyph's distance field has a
    // higher resolution, so that corners stay sharp.
    const AtlasGlyph& Get(const FontFace& face, std::uint32_t glyph, float typeSize);
    std::size_t GlyphCount() const { return _glyphs.size(); }

private:
    AtlasGlyph Add(const FontFace& face, std::uint32_t glyph, int pixelsPerEm);
    void MakeRoom(int width, int height);

    std::map<std::tuple<const FontFace*, std::uint32_t, int>, AtlasGlyph> _glyphs;
    // The texture that is being filled. Glyphs are placed in rows ("shelves"), from left to right and from the top
    // down.
    std::shared_ptr<Texture> _page;
    int _column = 0;
    int _shelfTop = 0;
    int _shelfHeight = 0;
};

} // namespace Engine
