#pragma once

#include <array>
#include <optional>
#include <string_view>

namespace Engine {

// Where a LayoutGroup puts its children when it has more room than they need. On each axis, 0 is left or top, 0.5 the
// middle, and 1 right or bottom. Without a value for an axis, the group decides.
struct ChildAlignment {
    std::array<std::optional<float>, 2> fraction;

    bool operator==(const ChildAlignment&) const = default;
};

// Reads one or two words, such as "center top". The horizontal word is "left", "center" or "right", and the vertical
// one "top", "middle" or "bottom". Throws for anything else.
void ParseSetting(std::string_view text, ChildAlignment& alignment);

} // namespace Engine
