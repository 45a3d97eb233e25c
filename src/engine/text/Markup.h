#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/math/Color.h"

namespace Engine {

// A length that may depend on a type size: `units + ems × size`.
struct TextLength {
    float units = 0;
    float ems = 0;

    float At(float size) const { return units + ems * size; }
    bool operator==(const TextLength&) const = default;
};

// One character of a text with what the tags around it say.
struct MarkedCharacter {
    char32_t code = 0; // a sprite stands as U+FFFC
    std::optional<Color> color;
    TextLength size{.ems = 1}; // of the label's type size
    TextLength spacing;        // of the character's own size; added behind it
    int sprite = -1;
    int link = -1;
};

struct TextLink {
    std::string id;
    int first = 0; // in characters, without tags
    int length = 0;

    bool operator==(const TextLink&) const = default;
};

// A text with its tags read: <color=#rrggbb[aa]|name>, <size=48|-4|75%>, <sprite=0>, <link=id>, <cspace=-0.3em>
// and <noparse>. An unknown or broken tag stays as written.
struct MarkedText {
    std::vector<MarkedCharacter> characters;
    std::vector<TextLink> links;

    // Both replace what was there and keep its memory.
    void ReadMarkup(std::string_view text);
    void ReadLiterally(std::string_view text);

    std::string WithoutTags() const;
};

// Markup that shows `text` exactly as it is, whatever tags it holds. For what players typed.
std::string PlainRun(std::string_view text);

} // namespace Engine
