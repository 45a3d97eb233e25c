#include "engine/graphics/window/KeyboardGrab.h"

#include "engine/app/Application.h"
#include "engine/app/Clock.h"
#include "engine/input/RawInput.h"

#include <SDL.h>

#include <utility>

#include "engine/graphics/window/X11Events.h"

namespace Engine {

void KeyboardGrab::HandleEvent(const SDL_Event& event)
{
    if (event.type != SDL_SYSWMEVENT || event.syswm.msg->subsystem != SDL_SYSWM_X11)
        return;
    const XEvent& told = event.syswm.msg->msg.x11.event;
    if (told.type == FocusOut && told.xfocus.mode == NotifyGrab)
        _since = Clock::RealTime();
    else if (told.type == FocusIn)
        _since.reset();
}

void KeyboardGrab::ReportFocus()
{
    // While a player holds down a hotkey, such as a volume key, another program has the keyboard. The game counts as
    // having lost the focus only if another program has the keyboard for longer than this, in seconds.
    constexpr double LongestHotkey = 2;
    const bool isLasting = _since && Clock::RealTime() - *_since > LongestHotkey;
    if (std::exchange(_isLasting, isLasting) == isLasting)
        return;
    if (isLasting)
        RawInput::CancelAll();
    Application::ReportFocus(!isLasting);
}

} // namespace Engine
