#include "engine/text/ShapedText.h"

#include <algorithm>

#include <linebreak.h>

#include "core/Utf8.h"
#include "engine/text/Font.h"

namespace Engine {

namespace {

// Widths in ems.
constexpr float SpriteWidth = 1.25f;
constexpr float TabWidth = 1;
// The least width of a space. The space of the Latin face is narrower, and kerning narrows it further: "CUT IN" would
// read as one word.
constexpr float LeastSpaceWidth = 0.26f;

constexpr float SmallestSize = 1; // in the units of TextStyle::fontSize

bool IsLineEnd(char32_t c)
{
    return (c >= '\n' && c <= '\r') || c == 0x85 || c == 0x2028 || c == 0x2029;
}

// Control characters, joiners, direction marks and variation selectors.
bool HasNoGlyph(char32_t c)
{
    return c < ' ' || (c >= 0x7F && c < 0xA0) || (c >= 0x200B && c <= 0x200F) || (c >= 0x2028 && c <= 0x202E)
           || c == 0x2060 || (c >= 0xFE00 && c <= 0xFE0F) || c == 0xFEFF;
}

} // namespace

void ShapedText::Set(std::string_view text, const TextStyle& style)
{
    _style = style;
    if (!_style.font)
        _style.font = &Font::Default();
    if (style.markup)
        _marked.ReadMarkup(text);
    else
        _marked.ReadLiterally(text);

    AddCharacters();
    ShapeRuns();
    FindLineBreaks();
}

// Finds a face for each character that needs a glyph, and the width of those that do not.
void ShapedText::AddCharacters()
{
    _codes.clear();
    _characters.clear();
    for (const MarkedCharacter& marked : _marked.characters) {
        _codes.push_back(marked.code);
        ShapedCharacter& character = _characters.emplace_back();
        character.size = std::max(marked.size.At(_style.fontSize), SmallestSize);
        character.isWhiteSpace = Utf8::IsWhiteSpace(marked.code);

        if (marked.sprite >= 0)
            character.width = SpriteWidth * character.size;
        else if (marked.code == '\t')
            character.width = TabWidth * character.size;
        else if (HasNoGlyph(marked.code))
            continue; // takes up no room, so there is no spacing after it either
        else
            character.face = &_style.font->FaceFor(marked.code);
        character.spacing = marked.spacing.At(character.size) + _style.letterSpacing * character.size;
    }
}

// Shapes neighbours with the same face and size together, because a glyph and its place may depend on those beside it.
void ShapedText::ShapeRuns()
{
    static std::vector<ShapedGlyph> glyphs;
    for (size_t first = 0, end = 0; first < _characters.size(); first = end) {
        const FontFace* face = _characters[first].face;
        while (end < _characters.size() && _characters[end].face == face
               && _characters[end].size == _characters[first].size)
            ++end;
        if (!face)
            continue;

        glyphs.resize(end - first);
        face->Shape(std::span(_codes).subspan(first, end - first), _style.tabularDigits, glyphs);
        for (size_t i = first; i < end; ++i) {
            _characters[i].glyph = glyphs[i - first];
            const float advance = std::max(_characters[i].glyph.advance, _codes[i] == ' ' ? LeastSpaceWidth : 0);
            _characters[i].width = advance * _characters[i].size;
        }
    }
}

void ShapedText::FindLineBreaks()
{
    [[maybe_unused]] static const bool isPrepared = (init_linebreak(), true);
    static std::vector<utf32_t> codes;
    static std::vector<char> breaks;
    codes.assign(_codes.begin(), _codes.end());
    breaks.resize(codes.size());
    if (codes.empty())
        return;

    // Treats a sprite like an opening bracket, so that no line ends between an icon and the number after it.
    for (size_t i = 0; i < codes.size(); ++i)
        if (_marked.characters[i].sprite >= 0)
            codes[i] = '(';

    set_linebreaks_utf32(codes.data(), codes.size(), "zh", breaks.data());
    for (size_t i = 0; i < codes.size(); ++i) {
        // The last character of every text gets a LINEBREAK_MUSTBREAK, even when it is no line end.
        if (breaks[i] == LINEBREAK_MUSTBREAK && IsLineEnd(codes[i]))
            _characters[i].breakAfter = LineBreak::Forced;
        else if (breaks[i] == LINEBREAK_ALLOWBREAK)
            _characters[i].breakAfter = LineBreak::Allowed;
    }
}

ShapedCharacter ShapedText::Ellipsis(float size) const
{
    const char32_t code = U'…';
    ShapedCharacter ellipsis;
    ellipsis.face = &_style.font->FaceFor(code);
    ellipsis.face->Shape({&code, 1}, false, {&ellipsis.glyph, 1});
    ellipsis.size = size;
    ellipsis.width = ellipsis.glyph.advance * size;
    return ellipsis;
}

} // namespace Engine
