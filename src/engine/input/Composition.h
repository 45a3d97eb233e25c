#pragma once

#include <string>

namespace Engine {

// The unfinished text of an input method, while the player is still choosing among its suggestions. `text` is empty
// once composing has ended. The next chosen suggestion will replace a part of `text`: from the character `start` up to,
// but not including, `end`. If the input method does not report the length of this part, `end` equals `start`.
// Both count characters, not bytes.
struct Composition {
    std::string text;
    int start = 0;
    int end = 0;

    bool IsOver() const { return text.empty(); }
};

} // namespace Engine
