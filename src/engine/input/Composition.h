#pragma once

#include <string>

namespace Engine {

// The unfinished text of an input method, while the player has not yet chosen among its suggestions. `text` is empty
// once composing has ended. The next choice replaces the characters from `start` up to `end`, or the character at
// `start` when both are equal. Positions count characters.
struct Composition {
    std::string text;
    int start = 0;
    int end = 0;

    bool IsOver() const { return text.empty(); }
};

} // namespace Engine
