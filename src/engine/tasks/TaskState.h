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

// Base of task states and coroutine frames. Thousands of them are created and destroyed, so their memory is reused.
struct Pooled {
    static void* operator new(std::size_t size);
    static void operator delete(void* memory, std::size_t size) noexcept;
};

// An entry in a task's list of waiters.
struct Waiter : Link {
    TaskState* awaited = nullptr;
    TaskState* waiting = nullptr; // the task that goes on when `awaited` has ended
    bool isToTheEnd = false;
    void (*wake)(Waiter&) = nullptr;
};

// Collects the waiters of all tasks that end while it exists, and resumes them in its destructor. Code that ends a task
// from outside, such as Task::Cancel(), creates one.
//
// A coroutine that is resumed in this way may end too. Its own waiters then join the same queue, instead of being
// resumed from inside the coroutine. So a long chain of coroutines that wait for each other needs no deep stack.
class ResumeLoop {
public:
    enum Kind {
        DepthFirst, // when a task ends, its waiters resume before those that are already in the queue
        Collecting, // for ending many tasks at once: their waiters resume in the order in which the tasks have ended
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

// The outcome of a task, and the list of its waiters. It is not part of the coroutine's frame, so that the frame can be
// destroyed as soon as the coroutine ends.
struct TaskState : Pooled {
    virtual ~TaskState() = default;

    // Cancels the task, if it can be cancelled (see Task::Cancel()). Race() calls this for the tasks that lose. A
    // cancelled WhenAll(), WhenAny() or Race() calls it for all its members.
    virtual void Cancel();

    // Called when a coroutine that was waiting for this task has been cancelled, and nothing else refers to the task.
    // `owner` is the owner of the cancelled coroutine. Cancels this task too if the task belongs to `owner`, or to an
    // owner below `owner` in the scene tree.
    virtual void CancelAlong(const Owner* owner);

    // Ends the task, and resumes its waiters before returning.
    void End(TaskStatus ending);
    void Fail(std::exception_ptr failure);

    // Ends the task. The innermost ResumeLoop resumes the waiters later. If no ResumeLoop exists, the waiters resume at
    // once.
    void EndInLoop(TaskStatus ending);

    bool IsRunning() const { return status == TaskStatus::Running; }
    void RethrowFailure();

    // Hold() keeps the state in memory. AddHandle() does so too, and is for code that may ask for the task's outcome.
    // If the last handle of a failed task is dropped before anyone has read the error, the error is logged.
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
    // Allows the result to be copied, which is needed only when there is a second handle. std::is_copy_constructible
    // cannot decide this: it is true even for a vector of unique_ptr, although copying such a vector does not compile.
    void AllowCopies()
    {
        copy = [](const T& original) -> T { return original; };
    }

    // Returns the result to code that is about to drop its handle. The result is moved when no other handle can ask for
    // it, or when it cannot be copied. Otherwise it is copied.
    T TakeValue() { return copy && (handles > 1 || mayGetNewHandles) ? copy(*value) : std::move(*value); }

    std::optional<T> value;
    T (*copy)(const T&) = nullptr;
};

template <> struct TaskStateOf<void> : TaskState {
    void AllowCopies() {}
    void TakeValue() {}
};

// Links a wait into its owner, so that the wait ends when the owner is destroyed.
struct OwnedWait : Link {
    void Bind(TaskState& ownState, Owner& owner)
    {
        state = &ownState;
        PutBefore(OwnerAccess::Waits(owner));
    }

    TaskState* state = nullptr;
    // For UntilDestroyed(): the owner's end completes the wait instead of cancelling it.
    bool completesWithOwner = false;
};

// Returns the state of a task that has no result, and has already ended with this status. The state has one handle,
// which belongs to the caller.
TaskState* NewEndedState(TaskStatus ending);

// Returns a failed state, for code that awaits the result of an empty Task<T>. The error says that an empty task has no
// result. The state has one handle, which belongs to the caller.
TaskState* NewEmptyResultState();

} // namespace Detail
} // namespace Engine
