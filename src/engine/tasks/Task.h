#pragma once

#include "core/Hook.h"
#include "engine/tasks/Promise.h"

#include <stdexcept>
#include <type_traits>
#include <utility>

namespace Engine {

// Called when a task fails for which Task::Forget() was called, so that the game can tell the player. The call may come
// from a destructor. So a function that shows something must wait for the next frame first.
inline Hook<void(std::exception_ptr failure)> OnForgottenFailure;

// A handle to work that has already been started, and that ends as done, failed or cancelled. Copies refer to the same
// work. A task can be awaited at any later time, and more than once. An empty Task<> counts as done, so a function that
// has nothing to wait for returns {}.
//
// Cancelling ends a coroutine at the co_await where it waits. Its scope guards run, but no catch block does, and the
// coroutines that wait for it are cancelled in turn.
template <class T> class [[nodiscard]] Task {
public:
    using Value = T;

    Task() = default;
    explicit Task(Detail::TaskStateOf<T>* state) noexcept : _state(state) { state->AddHandle(); }
    Task(Task&& other) noexcept : _state(std::exchange(other._state, nullptr)) {}

    Task(const Task& other) : _state(other._state)
    {
        static_assert(std::is_void_v<T> || std::is_copy_constructible_v<T>,
                      "The result of this task cannot be copied, so the task cannot be copied either: use std::move.");
        if (_state) {
            _state->AddHandle();
            _state->AllowCopies();
        }
    }

    Task& operator=(Task other) noexcept
    {
        std::swap(_state, other._state);
        return *this;
    }

    // Not inlined, because every coroutine destroys tasks in several places, and each would get a copy of this code.
    [[gnu::noinline]] ~Task()
    {
        if (_state)
            _state->DropHandle();
    }

    TaskStatus Status() const { return _state ? _state->status : TaskStatus::Done; }
    bool IsRunning() const { return Status() == TaskStatus::Running; }
    bool IsDone() const { return Status() == TaskStatus::Done; }
    bool IsFailed() const { return Status() == TaskStatus::Failed; }
    bool IsCancelled() const { return Status() == TaskStatus::Cancelled; }

    // Returns the result of a task that has ended, for code that cannot use co_await. When the task has failed,
    // rethrows its error.
    decltype(auto) Result() const
    {
        if (_state)
            _state->RethrowFailure();
        if (!IsDone() || (!_state && !std::is_void_v<T>))
            throw std::logic_error("The task has no result, or not yet");
        if constexpr (!std::is_void_v<T>)
            return static_cast<const T&>(*_state->value);
    }

    // Lets the task go on without anyone waiting for it. When it fails and no other handle is left to see the error,
    // the error is logged and the player is told.
    void Forget()
    {
        if (_state)
            _state->isForgotten = true;
        RunInBackground();
    }

    // Like Forget(), but an error is only logged. For work that the player has not asked for, such as sending a report.
    void RunInBackground() { *this = Task(); }

    // Cancels the task. Some tasks go on all the same: those of member functions of an object that is held by
    // std::shared_ptr, those for which a coroutine waits in ToTheEnd(), and those of a Completion or of OnWorker().
    void Cancel() const
    {
        if (IsRunning()) {
            Detail::ResumeLoop loop;
            _state->Cancel();
        }
    }

private:
    friend struct Detail::TaskAccess;

    Detail::TaskStateOf<T>* _state = nullptr;
};

template <class T> Task<T> DoneTask(T value)
{
    auto* state = new Detail::TaskStateOf<T>;
    state->value.emplace(std::move(value));
    state->status = TaskStatus::Done;
    return Task<T>(state);
}

template <class T = void> Task<T> CancelledTask()
{
    auto* state = new Detail::TaskStateOf<T>;
    state->status = TaskStatus::Cancelled;
    return Task<T>(state);
}

template <class T = void> Task<T> FailedTask(std::exception_ptr error)
{
    auto* state = new Detail::TaskStateOf<T>;
    state->error = std::move(error);
    state->status = TaskStatus::Failed;
    return Task<T>(state);
}

// `co_await CatchCancel(task)`: when the task is cancelled, the waiting coroutine goes on instead of being cancelled
// too. Returns whether the task was done. For a task with a result, returns an optional, which is empty after a
// cancellation.
template <class T> Detail::Awaitable<T, Detail::AwaitAs::CatchCancel> CatchCancel(Task<T> task)
{
    return {std::move(task)};
}

// `co_await Outcome(task)`: when the task fails, returns the error in a TaskOutcome instead of throwing it. When the
// task is cancelled, the waiting coroutine is cancelled too.
template <class T> Detail::Awaitable<T, Detail::AwaitAs::Outcome> Outcome(Task<T> task)
{
    return {std::move(task)};
}

// `co_await ToTheEnd(task)`: when the component of the waiting coroutine is destroyed, the task still runs to its end.
// The coroutine then resumes, and ends at its next co_await.
template <class T> Detail::Awaitable<T, Detail::AwaitAs::Plain> ToTheEnd(Task<T> task)
{
    return {std::move(task), true};
}

// ToTheEnd() can be combined with CatchCancel() or Outcome(), in either order.
template <class T, Detail::AwaitAs As> Detail::Awaitable<T, As> ToTheEnd(Detail::Awaitable<T, As> wait)
{
    return {std::move(wait.task), true};
}

template <class T>
Detail::Awaitable<T, Detail::AwaitAs::CatchCancel> CatchCancel(Detail::Awaitable<T, Detail::AwaitAs::Plain> wait)
{
    return {std::move(wait.task), wait.isToTheEnd};
}

template <class T>
Detail::Awaitable<T, Detail::AwaitAs::Outcome> Outcome(Detail::Awaitable<T, Detail::AwaitAs::Plain> wait)
{
    return {std::move(wait.task), wait.isToTheEnd};
}

} // namespace Engine
