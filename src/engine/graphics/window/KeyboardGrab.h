#pragma once

#include <optional>

union SDL_Event;

namespace Engine {

// Notices when another program takes the whole keyboard for itself. On X11, hotkeys do so for a moment, and locked
// screens until they are opened again. SDL keeps the window's focus in either case.
class KeyboardGrab {
public:
    void Hear(const SDL_Event& event);
    // In every frame: whoever has locked the screen has left the game.
    void TellFocus();

private:
    std::optional<double> _since;
    bool _isLasting = false;
};

} // namespace Engine
