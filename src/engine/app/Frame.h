#pragma once

#include "engine/base/Subscription.h"

#include <functional>

namespace Engine {

// The steps of a frame, in order. Hooks run after the step's own work, except where it says otherwise.
enum class FrameStep {
    Collect,   // hooks (window events), then the work queue
    Clock,     // frame number and times
    Early,     // UpdateEarly
    Input,     // hooks (widgets and their handlers), then application events
    Update,    // OnStart, then Update
    Tweens,    // tweens, sequences and timers, which are all hooks
    Tasks,     // waits for a frame, a condition, a delay; watched values
    Animation, // clips, timelines, character models, particles
    Late,      // UpdateLate; frame batches of streams come last
    Layout,    // hooks; rectangles and text meshes are brought up to date when they are read or drawn
    Draw,      // hooks: the window draws cameras, then canvases
    End,       // EndOfFrame waits, hooks; then the memory of destroyed objects goes
};

namespace Frame {

// Orders of hooks. Lower ones run first, equal ones by age.
constexpr int First = -1000;
constexpr int Last = 1000;

// Calls the function in that step of every frame, until its owner ends. One that is added while the hooks of its
// step are running begins with the next frame.
Subscription Hook(FrameStep step, Owner* owner, std::function<void()> function, int order = 0);

// Runs one frame. The program's loop is:
//     while (!Application::IsQuitting()) { Frame::Run(); Clock::AwaitNextFrame(); }
void Run();

} // namespace Frame

// A hook for the whole run of the program, for a part of the engine to declare in its source file:
//     const FrameHook drawing(FrameStep::Draw, DrawEverything);
struct FrameHook {
    FrameHook(FrameStep step, void (*function)(), int order = 0)
    {
        Frame::Hook(step, Owner::Program(), function, order);
    }
};

} // namespace Engine
