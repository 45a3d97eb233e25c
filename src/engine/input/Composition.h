#pragma once

#include <string>

namespace Engine {

// What an input method shows while the player has not chosen yet; without text when that is over. Its next choice is
// for the characters from `start` to `end`, or for the one at that place when there are none between them.
struct Composition {
    std::string text;
    int start = 0;
    int end = 0;

    bool IsOver() const { return text.empty(); }
};

} // namespace Engine
