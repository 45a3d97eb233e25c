#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/math/Color.h"

namespace Engine {

// A length that may depend on the font size: `units + ems × size`.
struct TextLength {
    float units = 0;
    float ems = 0;

    float At(float size) const { return units + ems * size; }
    bool operator==(const TextLength&) const = default;
};

// One character of a text, with the settings of the tags around it.
struct MarkedCharacter {
    char32_t code = 0; // U+FFFC for a sprite
    std::optional<Color> color;
    TextLength size{.ems = 1}; // `ems` refers to the label's font size
    TextLength spacing;        // a space that is added after the character; `ems` refers to the character's own size
    int sprite = -1;
    int link = -1;
};

struct TextLink {
    std::string id;
    int first = 0; // index of its first character; tags do not count
    int length = 0;

    bool operator==(const TextLink&) const = default;
};

// A text whose tags have been read. The known tags are <color=#rrggbb[aa]|name>, <size=48|-4|75%>, <sprite=0>,
// <link=id>, <cspace=-0.3em> and <noparse>. An unknown or broken tag is shown as it is written.
struct MarkedText {
    std::vector<MarkedCharacter> characters;
    std::vector<TextLink> links;

    // Both functions replace the text that this object holds, and reuse the memory.
    void ReadMarkup(std::string_view text);
    void ReadLiterally(std::string_view text);

    std::string WithoutTags() const;
};

// Returns markup that shows `text` exactly as it is, even if it contains tags. For text that players have typed.
std::string EscapeMarkup(std::string_view text);

} // namespace Engine
