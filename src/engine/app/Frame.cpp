#include "engine/app/Frame.h"

#include "engine/app/Application.h"
#include "engine/app/Clock.h"
#include "engine/app/FrameMoment.h"
#include "engine/app/WorkQueue.h"
#include "engine/base/HandlerList.h"
#include "engine/scene/DestroyedObjects.h"
#include "engine/scene/UpdateList.h"
#include "engine/tasks/Waits.h"

#include <stdexcept>
#include <utility>

namespace Engine::Frame {

namespace {

bool isRunning = false;

// Returns the hooks of a step. The lists are never destroyed, because static owners still remove their hooks while the
// program exits.
Detail::HandlerList& HooksOf(FrameStep step)
{
    static auto* lists = new Detail::HandlerList[std::to_underlying(FrameStep::End) + 1];
    return lists[std::to_underlying(step)];
}

void RunHooks(FrameStep step)
{
    HooksOf(step).Deliver(nullptr);
}

} // namespace

Subscription Hook(FrameStep step, Owner* owner, std::function<void()> function, int order)
{
    return Subscription(HooksOf(step).Add(owner, [function = std::move(function)](const void*) { function(); }, order));
}

void Run()
{
    if (std::exchange(isRunning, true))
        throw std::logic_error("Frame::Run() was called from within a frame");

    FrameMoment::Take();
    RunHooks(FrameStep::Collect);
    if (Clock::IsStepped())
        WorkQueue::AwaitAndRunAllJobs();
    else
        WorkQueue::RunArrivedJobs();

    Clock::Advance();
    RunHooks(FrameStep::Clock);

    Detail::UpdateList::Get().RunEarly();
    RunHooks(FrameStep::Early);

    RunHooks(FrameStep::Input);
    Application::RaiseEvents();

    Detail::UpdateList::Get().RunStartsAndUpdates();
    RunHooks(FrameStep::Update);

    RunHooks(FrameStep::Tweens);

    Detail::RunFrameWaits();
    RunHooks(FrameStep::Tasks);

    RunHooks(FrameStep::Animation);

    Detail::UpdateList::Get().RunLate();
    RunHooks(FrameStep::Late);

    RunHooks(FrameStep::Layout);
    RunHooks(FrameStep::Draw);

    Detail::RunEndOfFrameWaits();
    RunHooks(FrameStep::End);
    Detail::DestroyedObjects::FreeUnused();

    isRunning = false;
}

} // namespace Engine::Frame
