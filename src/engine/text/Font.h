#pragma once

#include <iosfwd>
#include <string_view>
#include <vector>

namespace Engine {

class FontFace;

// A set of font faces: the main face, perhaps another for digits and Latin letters, and fallbacks for characters that
// the main face lacks. The file content/fonts/NAME.font lists them.
class Font {
public:
    enum class Search { MainOnly, WithFallbacks };

    // Null when there is no such font. Fonts live as long as the program.
    static const Font* Find(std::string_view name);
    static const Font& Default();

    bool HasCharacter(char32_t character, Search search = Search::WithFallbacks) const;
    // Line ends and tabs always count as present, because they need no glyph.
    bool HasCharacters(std::string_view text, Search search = Search::WithFallbacks) const;
    // Whether a single face, the main one or a fallback, has all characters of the text.
    bool HasCharactersInOneFace(std::string_view text) const;

    // Returns the face that draws this character. If no face has the character, returns the main face, which then draws
    // a box.
    const FontFace& FaceFor(char32_t character) const;

private:
    static Font Read(std::string_view name, std::istream& description);

    const FontFace* _main = nullptr;
    const FontFace* _latin = nullptr;
    std::vector<const FontFace*> _fallbacks;
};

} // namespace Engine
