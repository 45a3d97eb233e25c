#pragma once

#include <string>

namespace Engine {

// The unfinished text of an input method, while the player is still choosing among its suggestions. `text` is empty
// once composing has ended. The next suggestion that the player chooses replaces the characters from `start` up to, but
// not including, `end`. If the input method does not tell how many characters these are, `end` equals `start`.
// Positions count characters, not bytes.
struct Composition {
    std::string text;
    int start = 0;
    int end = 0;

    bool IsOver() const { return text.empty(); }
};

} // namespace Engine
