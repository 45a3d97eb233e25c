#pragma once

#include "core/Hook.h"
#include "engine/tasks/Promise.h"

#include <stdexcept>
#include <type_traits>
#include <utility>

namespace Engine {

// Is given what a forgotten task has failed with, so that the game can tell its user. It may be called by a destructor:
// whoever shows something waits for the next frame.
inline Hook<void(std::exception_ptr failure)> OnForgottenFailure;

// A shared handle to work that started at once and ends as done, failed or cancelled. Await it later, and as often
// as needed. An empty Task<> counts as done, so `return {};` is how a function says that there is nothing to wait for.
//
// Cancelling takes a coroutine apart at the co_await where it stands: its scope guards run, no catch sees it, and
// those who wait for it are cancelled in turn.
template <class T> class [[nodiscard]] Task {
public:
    using Value = T;

    Task() = default;
    explicit Task(Detail::TaskStateOf<T>* state) noexcept : _state(state) { state->AddHandle(); }
    Task(Task&& other) noexcept : _state(std::exchange(other._state, nullptr)) {}

    Task(const Task& other) : _state(other._state)
    {
        static_assert(std::is_void_v<T> || std::is_copy_constructible_v<T>,
                      "The result of this task cannot be copied, so there is only one handle: move it.");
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

    // Out of line, since every coroutine has several places at which it would be expanded.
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

    // The result of a task that has ended, for code that cannot wait. Rethrows its failure.
    decltype(auto) Result() const
    {
        if (_state)
            _state->RethrowFailure();
        if (!IsDone() || (!_state && !std::is_void_v<T>))
            throw std::logic_error("The task has no result");
        if constexpr (!std::is_void_v<T>)
            return static_cast<const T&>(*_state->value);
    }

    // Lets it run beside everything. A failure is logged, and the user is told, once nobody else holds the task.
    void Forget()
    {
        if (_state)
            _state->isForgotten = true;
        RunInBackground();
    }

    // The same for what nobody has asked for, such as a report: a failure is only logged.
    void RunInBackground() { *this = Task(); }

    // Ends this run. Coroutines of shared objects finish all the same, and a Completion is left to its holder.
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

// A task that is done already.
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

// `co_await Quietly(task)`: cancelled is an ordinary end. Gives whether it was done, or an optional result.
template <class T> Detail::Awaitable<T, Detail::AwaitAs::Quiet> Quietly(Task<T> task)
{
    return {std::move(task)};
}

// `co_await Outcome(task)`: a failure comes as a value, a TaskOutcome. Cancellation passes through.
template <class T> Detail::Awaitable<T, Detail::AwaitAs::Outcome> Outcome(Task<T> task)
{
    return {std::move(task)};
}

// `co_await ToTheEnd(task)`: not cut short when the waiter's object goes; the waiter ends at its next co_await.
template <class T> Detail::Awaitable<T, Detail::AwaitAs::Plain> ToTheEnd(Task<T> task)
{
    return {std::move(task), true};
}

// They combine in either order.
template <class T, Detail::AwaitAs As> Detail::Awaitable<T, As> ToTheEnd(Detail::Awaitable<T, As> wait)
{
    return {std::move(wait.task), true};
}

template <class T>
Detail::Awaitable<T, Detail::AwaitAs::Quiet> Quietly(Detail::Awaitable<T, Detail::AwaitAs::Plain> wait)
{
    return {std::move(wait.task), wait.isToTheEnd};
}

template <class T>
Detail::Awaitable<T, Detail::AwaitAs::Outcome> Outcome(Detail::Awaitable<T, Detail::AwaitAs::Plain> wait)
{
    return {std::move(wait.task), wait.isToTheEnd};
}

} // namespace Engine
