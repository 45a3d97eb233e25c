#pragma once

#include <iosfwd>
#include <string_view>
#include <vector>

namespace Engine {

class FontFace;

// A main face with fallbacks; another face may take over its digits and Latin letters.
// Described by content/fonts/NAME.font.
class Font {
public:
    enum class Search { MainOnly, WithFallbacks };

    // Null when there is no such font. Fonts live as long as the program.
    static const Font* Find(std::string_view name);
    static const Font& Default();

    bool HasCharacter(char32_t character, Search search = Search::WithFallbacks) const;
    // Line ends and tabs count as present: they need no glyph.
    bool HasCharacters(std::string_view text, Search search = Search::WithFallbacks) const;
    // Whether the main face, or one of the fallbacks, has them all by itself.
    bool HasCharactersInOneFace(std::string_view text) const;

    // For a character that no face has, the main one, which shows a box.
    const FontFace& FaceFor(char32_t character) const;

private:
    static Font Read(std::string_view name, std::istream& description);

    const FontFace* _main = nullptr;
    const FontFace* _latin = nullptr;
    std::vector<const FontFace*> _fallbacks;
};

} // namespace Engine
