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

// Reads "left", "center" or "right", and "top", "middle" or "bottom". Throws for other words.
void ParseSetting(std::string_view text, ChildAlignment& alignment);

} // namespace Engine
