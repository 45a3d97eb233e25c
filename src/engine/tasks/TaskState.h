#pragma once

#include "engine/base/Owner.h"

#include <cstddef>
#include <cstdint>
#include <exception>
#include <optional>
#include <utility>

namespace Engine {

enum class TaskStatus : std::uint8_t { Running, Done, Failed, Cancelled };

namespace Detail {

struct Coroutine;
struct TaskState;

// States and coroutine frames come and go by the thousand; their memory is reused.
struct Pooled {
    static void* operator new(std::size_t size);
    static void operator delete(void* memory, std::size_t size) noexcept;
};

// A place in the queue of those who wait for a task.
struct Waiter : Link {
    TaskState* awaited = nullptr;
    TaskState* waiting = nullptr; // The task that goes on afterwards.
    bool isToTheEnd = false;
    void (*wake)(Waiter&) = nullptr;
};

// Wakes the waiters of what ends during its life, when it goes. Each call that ends a task from outside opens one.
// A coroutine that ends by itself hands its waiters to the loop that resumed it, so chains do not grow the stack.
class ResumeLoop {
public:
    enum Kind {
        DepthFirst, // The waiters of a task go on before anything that was due earlier.
        Collecting, // Many tasks are being ended; their waiters go on in that order.
    };

    explicit ResumeLoop(Kind kind = DepthFirst) noexcept;
    ResumeLoop(const ResumeLoop&) = delete;
    ~ResumeLoop();

    static void Schedule(Link& waiters);

private:
    static constinit ResumeLoop* _current;

    Link _due;
    ResumeLoop* _outer;
    Kind _kind;
};

// The outcome of a task and those who wait for it. It lives apart from the coroutine's frame, which can thus go early.
struct TaskState : Pooled {
    virtual ~TaskState() = default;

    // Asked by Task::Cancel, and of the losers of a Race.
    virtual void Cancel();

    // A coroutine of `owner` was cancelled, and it alone waited for this.
    virtual void CancelAlong(const Owner* owner);

    // Returns when all waiters have moved on.
    void End(TaskStatus ending);
    void Fail(std::exception_ptr failure);

    // Leaves the waiters to the open loop.
    void EndInLoop(TaskStatus ending);

    bool IsRunning() const { return status == TaskStatus::Running; }
    void RethrowFailure();

    // Holding keeps the memory. A handle also is somebody who may still ask for the outcome.
    void Hold() { ++holds; }
    void Release() noexcept;
    void AddHandle();
    void DropHandle() noexcept;

    std::uint32_t holds = 0;
    std::uint32_t handles = 0;
    TaskStatus status = TaskStatus::Running;
    bool isErrorSeen = false;
    bool isForgotten = false;
    bool isBeingVisited = false;
    bool mayGetNewHandles = false;
    Link waiters;
    std::exception_ptr error;
    Coroutine* runner = nullptr;

private:
    void ReportUnseenFailure() noexcept;
};

template <class T> struct TaskStateOf : TaskState {
    // Called only where a second handle is made: the traits claim that a vector of unique_ptr can be copied.
    void AllowCopies()
    {
        copy = [](const T& original) -> T { return original; };
    }

    // For the holder of a handle that is about to go.
    T TakeValue() { return copy && (handles > 1 || mayGetNewHandles) ? copy(*value) : std::move(*value); }

    std::optional<T> value;
    T (*copy)(const T&) = nullptr;
};

template <> struct TaskStateOf<void> : TaskState {
    void AllowCopies() {}
    void TakeValue() {}
};

// Links a wait into the owner with which it ends.
struct OwnedWait : Link {
    void Bind(TaskState& ownState, Owner& owner)
    {
        state = &ownState;
        PutBefore(OwnerAccess::Waits(owner));
    }

    TaskState* state = nullptr;
    bool isFarewell = false; // The owner's end completes it, instead of cancelling it.
};

// A handle to a task without result that has ended so.
TaskState* NewEndedState(TaskStatus ending);

// A handle to a failure that says that an empty task has no result.
TaskState* NewEmptyResultState();

} // namespace Detail
} // namespace Engine
