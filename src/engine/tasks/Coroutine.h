#pragma once

#include "engine/tasks/TaskState.h"

#include <coroutine>
#include <memory>
#include <source_location>
#include <string>

namespace Engine {

// One line for each coroutine that has not ended: file, line and function of the co_await at which it stands.
std::string DescribeOpenWaits();

namespace Detail {

struct CoroutineWait;

// What all promises share. It is linked into its owner; those of free functions and shared objects into the program.
struct Coroutine : Link, Pooled {
    explicit Coroutine(TaskState* ownState) noexcept;
    ~Coroutine();

    // `component` is null for free functions and shared objects.
    void Enter(Owner* component) noexcept;

    // Takes the coroutine apart where it stands; one that is running goes on to its next co_await. Needs an open loop.
    void Cancel();

    // Destroys the frame, and this with it, then ends the task.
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

    // The place in the list of all coroutines.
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

// What all awaiters share. It lies in the frame and holds a handle to the awaited task.
struct CoroutineWait : Waiter {
    struct Manner {
        bool ownsTask = false; // The task was given up to this wait, and not merely lent.
        bool isQuiet = false;  // A cancelled task is an ordinary end.
        bool isToTheEnd = false;
    };

    CoroutineWait(TaskState* handle, Coroutine& waiter, Manner manner) noexcept;
    ~CoroutineWait();

    bool await_ready() const noexcept;
    void await_suspend(std::coroutine_handle<>) noexcept;

    Coroutine& coroutine;
    bool ownsTask;
    bool isQuiet;
};

} // namespace Detail
} // namespace Engine
