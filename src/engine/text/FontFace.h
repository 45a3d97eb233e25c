#pragma once

#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <vector>

namespace Engine {

// The glyph that shows one character. All lengths are in ems.
struct ShapedGlyph {
    static constexpr uint32_t Nothing = UINT32_MAX;

    uint32_t index = Nothing; // Nothing when the character is part of its neighbour's glyph
    float advance = 0;
    float offsetX = 0;
    float offsetY = 0;
};

// How much of each pixel a glyph covers, from 0 to 255, or the glyph's distance field. The top row comes first.
struct GlyphBitmap {
    int left = 0; // in pixels, from the pen's position to the first column
    int top = 0;  // in pixels, from the baseline up to the first row
    int width = 0;
    int height = 0;
    std::vector<uint8_t> pixels;
};

// One face of a font file. The file is mapped into memory, and each of its tables is read when it is first needed.
class FontFace {
public:
    // Faces stay open until the program ends. Throws when the file holds no such face.
    static const FontFace& Open(const std::string& path, int index);

    FontFace(const std::string& path, int index);
    ~FontFace();

    bool HasCharacter(char32_t character) const;

    // Fills in one entry of `glyphs` for each character. With `tabularDigits`, all digits have the same width.
    void Shape(std::span<const char32_t> characters, bool tabularDigits, std::span<ShapedGlyph> glyphs) const;

    GlyphBitmap Render(uint32_t glyph, int pixelsPerEm) const;

private:
    struct Libraries;
    std::unique_ptr<Libraries> _libraries;
};

} // namespace Engine
