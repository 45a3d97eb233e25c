#include "engine/graphics/window/KeyboardGrab.h"

#include "engine/app/Application.h"
#include "engine/testing/EngineTest.h"

#include <SDL.h>

#include "engine/graphics/window/X11Events.h"

namespace Engine {
namespace {

class KeyboardGrabTest : public EngineTest {
protected:
    void Tell(int type, int mode)
    {
        SDL_SysWMmsg message{.subsystem = SDL_SYSWM_X11};
        message.msg.x11.event.xfocus = {.type = type, .mode = mode};
        _grab.HandleEvent({.syswm = {.type = SDL_SYSWMEVENT, .msg = &message}});
    }

    bool HasFocusAfter(int frames)
    {
        for (int frame = 0; frame < frames; ++frame) {
            _grab.ReportFocus();
            Step();
        }
        return Application::HasFocus();
    }

    KeyboardGrab _grab;
};

TEST_F(KeyboardGrabTest, AHotkeyDoesNotTakeTheFocusButALockedScreenDoes)
{
    Tell(FocusOut, NotifyGrab);
    EXPECT_TRUE(HasFocusAfter(90));
    Tell(FocusIn, NotifyUngrab);
    EXPECT_TRUE(HasFocusAfter(150));

    Tell(FocusOut, NotifyGrab);
    EXPECT_FALSE(HasFocusAfter(150));
    Tell(FocusIn, NotifyUngrab);
    EXPECT_TRUE(HasFocusAfter(2));
}

} // namespace
} // namespace Engine
