#pragma once

#include <string_view>
#include <vector>

#include "engine/text/FontFace.h"
#include "engine/text/Markup.h"

namespace Engine {

class Font;

struct TextStyle {
    const Font* font = nullptr;
    float fontSize = 32;
    float letterSpacing = 0; // in ems
    bool markup = true;
    bool tabularDigits = false;
};

enum class LineBreak : uint8_t { Never, Allowed, Forced };

struct ShapedCharacter {
    const FontFace* face = nullptr; // null for characters without a glyph: sprites, line ends, control characters
    ShapedGlyph glyph;
    float size = 0; // `size`, `width` and `spacing` have the same unit as TextStyle::fontSize
    float width = 0;
    float spacing = 0; // between this character and the next of its line
    LineBreak breakAfter = LineBreak::Never;
    bool isWhiteSpace = false;
};

// A text with a glyph and a width for each character, before it is broken into lines.
class ShapedText {
public:
    // Reuses the memory of the former text, so that a text without tags which changes every frame allocates nothing.
    void Set(std::string_view text, const TextStyle& style);

    const TextStyle& Style() const { return _style; }
    const MarkedText& Marked() const { return _marked; }
    const std::vector<ShapedCharacter>& Characters() const { return _characters; }
    int Length() const { return static_cast<int>(_characters.size()); }

    ShapedCharacter Ellipsis(float size) const;

private:
    // The steps of Set(), in this order.
    void AddCharacters();
    void ShapeRuns();
    void FindLineBreaks();

    TextStyle _style;
    MarkedText _marked;
    std::vector<char32_t> _codes; // one for each character
    std::vector<ShapedCharacter> _characters;
};

} // namespace Engine
