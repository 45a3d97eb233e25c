#pragma once

#include "engine/motion/clips/Clip.h"

#include <functional>
#include <string>
#include <string_view>

namespace Engine {

// Writes one property of one node. Only one of the two functions is set, or none when the node has no such property.
struct ClipProperty {
    // `name` is "alpha", "active", the node's position, size, scale or rotation, one axis of these, or a setting of one
    // of its components. content/clips/README.md lists the names.
    static ClipProperty Of(Node& node, std::string_view name);

    std::function<void(const ClipNumbers&)> setNumbers;
    std::function<void(const std::string&)> setText;
    bool isSwitch = false; // the value jumps from key to key, without numbers in between
};

} // namespace Engine
