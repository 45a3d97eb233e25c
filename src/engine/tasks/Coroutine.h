#pragma once

#include "engine/tasks/TaskState.h"

#include <coroutine>
#include <memory>
#include <source_location>
#include <string>

namespace Engine {

// Returns one line for each coroutine that has not ended: file, line and function of the co_await at which it waits.
std::string DescribeOpenWaits();

namespace Detail {

struct CoroutineWait;

// The base of all coroutine promises. A coroutine belongs to a component if it is a member function of the component,
// or a free function whose first parameter is a reference to the component. It then ends with the component. All other
// coroutines belong to Owner::Program().
struct Coroutine : Link, Pooled {
    explicit Coroutine(TaskState* ownState) noexcept;
    ~Coroutine();

    // Links the coroutine into its owner. `component` is null if the coroutine belongs to Owner::Program().
    void Enter(Owner* component) noexcept;

    // Ends the coroutine at the co_await where it waits. When it is running right now, or waits in ToTheEnd(), it ends
    // at its next co_await instead. While another coroutine waits for this one in ToTheEnd(), this one is not ended,
    // but goes on. Call this only while a ResumeLoop exists.
    void Cancel();

    // Destroys the coroutine's frame, which contains this object, and then ends the task with this status.
    void Leave(TaskStatus how) noexcept;

    bool MustEndAt(const Waiter& wait) const;

    std::suspend_never initial_suspend() noexcept { return {}; }
    void unhandled_exception() noexcept;

    struct Exit : std::suspend_always {
        void await_suspend(std::coroutine_handle<>) const noexcept { coroutine.Leave(how); }

        Coroutine& coroutine;
        TaskStatus how;
    };
    Exit final_suspend() noexcept { return {{}, *this, ending}; }

    // An entry in the list of all coroutines, which DescribeOpenWaits() reads.
    struct Listing : Link {
        const Coroutine* coroutine = nullptr;
    };

    std::coroutine_handle<> handle;
    TaskState* state;
    CoroutineWait* currentWait = nullptr;
    Owner* owner = nullptr;
    std::shared_ptr<const void> sharedObject;
    std::source_location location;
    Listing listing;
    TaskStatus ending = TaskStatus::Done;
    bool isCancelRequested = false;
};

// The base of all awaiters, the objects that co_await uses to wait. It lives in the coroutine's frame, and holds a
// handle to the awaited task.
struct CoroutineWait : Waiter {
    struct Options {
        // Whether the task was moved into the co_await. The wait may then cancel the task, and move the result out of
        // it.
        bool ownsTask = false;
        bool catchesCancel = false; // for CatchCancel(): when the task is cancelled, the waiting coroutine goes on
        bool isToTheEnd = false;
    };

    CoroutineWait(TaskState* handle, Coroutine& waiter, Options options) noexcept;
    ~CoroutineWait();

    bool await_ready() const noexcept;
    void await_suspend(std::coroutine_handle<>) noexcept;

    Coroutine& coroutine;
    bool ownsTask;
    bool catchesCancel;
};

} // namespace Detail
} // namespace Engine
