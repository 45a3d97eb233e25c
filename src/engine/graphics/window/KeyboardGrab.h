#pragma once

#include <optional>

union SDL_Event;

namespace Engine {

// Notices when another program on X11 takes the whole keyboard for itself. A hotkey does so for a moment, a locked
// screen until it is unlocked. SDL reports neither as a loss of the focus.
class KeyboardGrab {
public:
    void HandleEvent(const SDL_Event& event);
    // Call this in every frame. If another program keeps the keyboard for some time, the screen is locked. This then
    // reports that the game has lost the focus, and later that the game has it again.
    void ReportFocus();

private:
    std::optional<double> _since;
    bool _isLasting = false;
};

} // namespace Engine
