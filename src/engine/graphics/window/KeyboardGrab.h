#pragma once

#include <optional>

union SDL_Event;

namespace Engine {

// On X11, another program can take the whole keyboard for itself. A hotkey does so for a moment, and the lock screen as
// long as it is shown. SDL does not report this as a loss of the focus, so this class notices it.
class KeyboardGrab {
public:
    void HandleEvent(const SDL_Event& event);
    // Call this in every frame. When another program has held the keyboard for some time, this assumes that the screen
    // is locked, and reports that the game has lost the focus. As soon as the keyboard is free, it reports that the
    // game has the focus again.
    void ReportFocus();

private:
    std::optional<double> _since;
    bool _isLasting = false;
};

} // namespace Engine
