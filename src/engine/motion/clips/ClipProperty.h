#pragma once

#include "engine/motion/clips/Clip.h"

#include <functional>
#include <string>
#include <string_view>

namespace Engine {

// The way to one property of one node. It has one of the two functions, or none when the node has no such property.
struct ClipProperty {
    // A side of the node's place, its alpha, its activity, or a setting of one of its components.
    static ClipProperty Of(Node& node, std::string_view name);

    std::function<void(const ClipNumbers&)> setNumbers;
    std::function<void(const std::string&)> setText;
    bool isSwitch = false; // Its numbers change in steps.
};

} // namespace Engine
