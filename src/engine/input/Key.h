#pragma once

#include <cstddef>

namespace Engine {

// Keys by what they type or do, not by their position on the keyboard. Letters, digits and punctuation have their
// lower-case ASCII code: Key{'d'}.
enum class Key {
    None = 0,
    Backspace = 8,
    Tab = 9,
    Enter = 13,
    Escape = 27, // also the back key of devices that have one
    Space = 32,
    Delete = 127,
    Left = 256,
    Right,
    Up,
    Down,
    Home,
    End,
    PageUp,
    PageDown,
    F1,
};

// A key going down, or repeating while it is held.
struct KeyStroke {
    Key key = Key::None;
    bool shift = false;
    bool control = false;
    bool isRepeat = false;
    std::size_t textBefore = 0; // how many bytes of the frame's text were typed before this key
};

} // namespace Engine
