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
    // The longest time for which a player holds down a hotkey, in seconds. By then, a volume key has brought the volume
    // to its limit. Meanwhile another program has the keyboard. Only when that lasts longer does the game count as
    // having lost the focus.
    constexpr double LongestHotkey = 2;
    const bool isLasting = _since && Clock::RealTime() - *_since > LongestHotkey;
    if (std::exchange(_isLasting, isLasting) == isLasting)
        return;
    if (isLasting)
        RawInput::CancelAll();
    Application::ReportFocus(!isLasting);
}

} // namespace Engine
