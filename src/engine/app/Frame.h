#pragma once

#include "engine/base/Subscription.h"

#include <functional>

namespace Engine {

// The steps of a frame, in order. Functions that Frame::Hook() has added to a step are its hooks. They run after the
// step's own work, unless the comment on the step gives another order.
enum class FrameStep {
    Collect,   // hooks, such as reading the window's events; then the functions in the work queue
    Clock,     // the frame number and the times of Clock advance
    Early,     // UpdateEarly of the components
    Input,     // hooks, such as passing touches and keys to the widgets; then the events of Application
    Update,    // OnStart of new components, then Update
    Tweens,    // hooks: tweens, sequences and timers advance
    Tasks,     // coroutines that wait for a frame, a condition or a delay; then streams that watch a value
    Animation, // clips, timelines, character models, particles
    Late,      // UpdateLate of the components; at the end, Stream::FrameBatch() delivers the values of this frame
    Layout,    // only hooks; rectangles and text meshes are not updated here, but when they are read or drawn
    Draw,      // hooks; the window's hook draws what the cameras show, and then the canvases
    End,       // coroutines that wait for the end of the frame, then hooks; last, destroyed objects are freed
};

namespace Frame {

// Values for the `order` of a hook. Hooks with a lower order run first. Hooks with the same order run in the order in
// which they were added.
constexpr int First = -1000;
constexpr int Last = 1000;

// Calls the function in this step of every frame, until the owner is destroyed. A hook that is added while the hooks of
// the same step are running is called from the next frame on.
Subscription Hook(FrameStep step, Owner* owner, std::function<void()> function, int order = 0);

// Runs one frame. The program's loop is:
//     while (!Application::IsQuitting()) { Frame::Run(); Clock::AwaitNextFrame(); }
void Run();

} // namespace Frame

// A hook that is called in every frame until the program ends. A source file of the engine can define one as a global
// constant:
//     const FrameHook drawing(FrameStep::Draw, DrawEverything);
struct FrameHook {
    FrameHook(FrameStep step, void (*function)(), int order = 0)
    {
        Frame::Hook(step, Owner::Program(), function, order);
    }
};

} // namespace Engine
