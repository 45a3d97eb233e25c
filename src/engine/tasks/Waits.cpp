#include "engine/tasks/Waits.h"

#include "engine/app/Clock.h"
#include "engine/tasks/Completion.h"

namespace Engine {

namespace {

using Detail::Link;

// A wait that is checked once per frame. It is linked into a list, but only the tasks that refer to it keep it alive.
struct FrameWait : Detail::TaskStateOf<void>, Link {
    void Cancel() override { EndInLoop(TaskStatus::Cancelled); }
    virtual bool IsOver() { return true; }

    std::int64_t firstFrame = Clock::FrameNumber() + 1;
    Detail::WaitLifetime lifetime;
};

struct DelayWait final : FrameWait {
    DelayWait(double seconds, TimeBase base) : secondsLeft(seconds), timeBase(base) {}

    bool IsOver() override
    {
        secondsLeft -= Clock::ExactDelta(timeBase);
        return secondsLeft <= Clock::Tolerance;
    }

    double secondsLeft;
    TimeBase timeBase;
};

struct ConditionWait final : FrameWait {
    explicit ConditionWait(std::function<bool()> function) : condition(std::move(function)) {}
    bool IsOver() override { return condition(); }

    std::function<bool()> condition;
};

struct DestructionWait final : Detail::TaskStateOf<void> {
    void Cancel() override { EndInLoop(TaskStatus::Cancelled); }

    Detail::OwnedWait byOwner;
};

Link& FrameWaits()
{
    static auto* head = new Link;
    return *head;
}

Link& EndOfFrameWaits()
{
    static auto* head = new Link;
    return *head;
}

Task<> Enlist(FrameWait* wait, Link& list, Owner* owner, const CancelToken& token)
{
    Task<> task(wait);
    wait->lifetime.Bind(*wait, owner, token);
    if (wait->IsRunning())
        wait->PutBefore(list);
    return task;
}

void LookAt(FrameWait& wait)
{
    wait.Hold();
    std::exception_ptr error;
    bool isOver = false;
    try {
        isOver = wait.IsOver();
    } catch (...) {
        error = std::current_exception();
    }
    if (error)
        wait.Fail(error);
    else if (isOver)
        wait.End(TaskStatus::Done);
    wait.Release();
}

void Run(Link& list)
{
    Link due;
    Link kept;
    list.MoveAllBefore(due);
    while (due.IsLinked()) {
        auto& wait = static_cast<FrameWait&>(*due.next);
        if (!wait.IsRunning()) {
            wait.Unlink();
            continue;
        }
        wait.PutBefore(kept);
        if (wait.firstFrame <= Clock::FrameNumber())
            LookAt(wait);
    }
    kept.MoveAllBefore(*list.next); // keeps the older waits in front of those that were started meanwhile
}

} // namespace

Task<> NextFrame(CancelToken token)
{
    return Enlist(new FrameWait, FrameWaits(), Owner::Program(), token);
}

Task<> EndOfFrame()
{
    auto* wait = new FrameWait;
    wait->firstFrame = Clock::FrameNumber();
    return Enlist(wait, EndOfFrameWaits(), Owner::Program(), {});
}

Task<> Delay(float seconds, TimeBase timeBase, CancelToken token)
{
    if (seconds > 0)
        return Enlist(new DelayWait(seconds, timeBase), FrameWaits(), Owner::Program(), token);
    return token.IsCancelled() ? CancelledTask() : Task<>();
}

Task<> Delay(float seconds, CancelToken token)
{
    return Delay(seconds, TimeBase::Game, std::move(token));
}

Task<> Until(Owner* owner, std::function<bool()> condition, CancelToken token)
{
    return Enlist(new ConditionWait(std::move(condition)), FrameWaits(), owner, token);
}

Task<> UntilDestroyed(Ref<Owner> object)
{
    if (!object)
        return {};
    auto* wait = new DestructionWait;
    wait->byOwner.completesWithOwner = true;
    wait->byOwner.Bind(*wait, *object);
    return Task<>(wait);
}

void Detail::RunFrameWaits()
{
    Run(FrameWaits());
}

void Detail::RunEndOfFrameWaits()
{
    Run(EndOfFrameWaits());
}

} // namespace Engine
