#pragma once

#include <array>
#include <optional>
#include <string_view>

namespace Engine {

// Where a group puts children that leave room: per axis 0 for left or top, 0.5 for the middle, 1 for right or bottom.
// An axis that is not named is the group's to decide.
struct ChildAlignment {
    std::array<std::optional<float>, 2> fraction;

    bool operator==(const ChildAlignment&) const = default;
};

// "left", "center" or "right", and "top", "middle" or "bottom". Throws for other words.
void ParseSetting(std::string_view text, ChildAlignment& alignment);

} // namespace Engine
