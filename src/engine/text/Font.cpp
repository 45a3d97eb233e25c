#include "engine/text/Font.h"

#include <algorithm>
#include <fstream>
#include <map>
#include <sstream>
#include <stdexcept>

#include <fmt/format.h>

#include "core/Installation.h"
#include "core/Log.h"
#include "core/Utf8.h"
#include "engine/text/FontFace.h"

namespace Engine {

namespace {

// Whether the Latin face may draw the character. This includes letters with accents, but not general punctuation such
// as the ellipsis: the Latin face draws the ellipsis on the baseline, but in Chinese text it belongs in the middle of
// the line.
bool IsLatin(char32_t character)
{
    return character < 0x250 || (character >= 0x300 && character < 0x370);
}

template <class Condition> bool AllGlyphsAre(std::string_view text, Condition isPresent)
{
    for (size_t at = 0; at < text.size();) {
        const char32_t character = Utf8::Next(text, at);
        if (character != '\n' && character != '\r' && character != '\t' && !isPresent(character))
            return false;
    }
    return true;
}

} // namespace

const Font* Font::Find(std::string_view name)
{
    static std::map<std::string, Font, std::less<>> fonts;
    if (const auto known = fonts.find(name); known != fonts.end())
        return &known->second;

    std::ifstream file(ContentFolder() / "fonts" / fmt::format("{}.font", name));
    if (!file) {
        LOG_ERROR("There is no font \"{}\" in content/fonts/", name);
        return nullptr;
    }
    return &fonts.emplace(name, Read(name, file)).first->second;
}

const Font& Font::Default()
{
    static const Font* const font = Find("bold");
    if (!font)
        throw std::runtime_error("The default font is missing");
    return *font;
}

Font Font::Read(std::string_view name, std::istream& description)
{
    Font font;
    for (std::string line; std::getline(description, line);) {
        if (line.empty() || line.starts_with('#'))
            continue;
        std::string role, path;
        int index = 0;
        std::istringstream(line) >> role >> path >> index;
        const FontFace* face = &FontFace::Open(ContentFolder() / "fonts" / path, index);
        if (role == "main")
            font._main = face;
        else if (role == "latin")
            font._latin = face;
        else if (role == "fallback")
            font._fallbacks.push_back(face);
        else
            throw std::runtime_error(
                fmt::format("Font \"{}\": unknown role \"{}\"; use main, latin or fallback", name, role));
    }
    if (!font._main)
        throw std::runtime_error(fmt::format("Font \"{}\" has no main face", name));
    return font;
}

bool Font::HasCharacter(char32_t character, Search search) const
{
    return (search == Search::MainOnly ? *_main : FaceFor(character)).HasCharacter(character);
}

bool Font::HasCharacters(std::string_view text, Search search) const
{
    return AllGlyphsAre(text, [&](char32_t character) { return HasCharacter(character, search); });
}

bool Font::HasCharactersInOneFace(std::string_view text) const
{
    const auto hasAll = [text](const FontFace* face) {
        return AllGlyphsAre(text, [face](char32_t character) { return face->HasCharacter(character); });
    };
    return hasAll(_main) || std::ranges::any_of(_fallbacks, hasAll);
}

const FontFace& Font::FaceFor(char32_t character) const
{
    if (_latin && IsLatin(character) && _latin->HasCharacter(character))
        return *_latin;
    if (_main->HasCharacter(character))
        return *_main;
    const auto fallback = std::ranges::find_if(_fallbacks, [&](auto* face) { return face->HasCharacter(character); });
    return fallback == _fallbacks.end() ? *_main : **fallback;
}

} // namespace Engine
