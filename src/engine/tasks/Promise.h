#pragma once

// Turns functions that return a Task, and contain co_await or co_return, into coroutines. A coroutine must be a free
// function, or a member of a component or of an object held by std::shared_ptr, and must take its arguments by value.
// Otherwise it does not compile.
//
// Much is marked noexcept and noinline, because that nearly halves the time that it takes to compile a coroutine.

#include "engine/tasks/Coroutine.h"
#include "engine/tasks/TaskOutcome.h"

#include <string_view>
#include <type_traits>

namespace Engine {

template <class T = void> class Task;
class SceneObject;

// `co_await CancelHere()` ends the coroutine as cancelled.
struct CancelHere {};

namespace Detail {

// Gives awaiters and combinators access to the state of a task. Take() takes over the task's handle, Share() adds
// another handle, and Peek() adds none.
struct TaskAccess {
    template <class T> static TaskState* Take(Task<T>& task) noexcept
    {
        return task._state ? std::exchange(task._state, nullptr) : OfEmpty<T>();
    }

    template <class T> static TaskState* Share(const Task<T>& task) noexcept
    {
        if (!task._state)
            return OfEmpty<T>();
        task._state->AddHandle();
        return task._state;
    }

    template <class T> static TaskStateOf<T>* Peek(const Task<T>& task) noexcept { return task._state; }

    template <class T> static TaskState* OfEmpty() noexcept
    {
        return std::is_void_v<T> ? NewEndedState(TaskStatus::Done) : NewEmptyResultState();
    }
};

enum class AwaitAs { Plain, CatchCancel, Outcome };

// What CatchCancel(), Outcome() and ToTheEnd() return. It can only be passed to co_await, or to another of
// these functions.
template <class T, AwaitAs As> struct [[nodiscard]] Awaitable {
    Task<T> task;
    bool isToTheEnd = false;
};

template <class T, AwaitAs As, bool OwnsTask> struct Awaiter : CoroutineWait {
    Awaiter(TaskState* handle, Coroutine& waiter, bool toTheEnd) noexcept
        : CoroutineWait(handle, waiter, {OwnsTask, As == AwaitAs::CatchCancel, toTheEnd})
    {
    }

    [[gnu::noinline]] auto await_resume()
    {
        if constexpr (As == AwaitAs::Outcome) {
            if (awaited->status == TaskStatus::Failed) {
                awaited->isErrorSeen = true;
                return TaskOutcome<T>(awaited->error);
            }
            if constexpr (std::is_void_v<T>)
                return TaskOutcome<T>();
            else
                return TaskOutcome<T>(std::in_place, Value());
        } else if constexpr (As == AwaitAs::CatchCancel) {
            awaited->RethrowFailure();
            const bool isDone = awaited->status == TaskStatus::Done;
            if constexpr (std::is_void_v<T>)
                return isDone;
            else
                return isDone ? std::optional<T>(std::in_place, Value()) : std::optional<T>();
        } else {
            awaited->RethrowFailure();
            return Value();
        }
    }

    T Value()
    {
        auto& state = static_cast<TaskStateOf<T>&>(*awaited);
        if constexpr (OwnsTask || std::is_void_v<T>) {
            return state.TakeValue();
        } else {
            static_assert(std::is_copy_constructible_v<T>,
                          "The result of this task cannot be copied: write co_await std::move(task).");
            return *state.value;
        }
    }
};

// The part of a promise that defines what a coroutine can await. ReturningCoroutine defines what it can return.
struct AwaitingCoroutine : Coroutine {
    using Coroutine::Coroutine;
    using Location = std::source_location;

    template <class T>
    [[gnu::noinline]] Awaiter<T, AwaitAs::Plain, true> await_transform(Task<T>&& task,
                                                                       Location at = Location::current()) noexcept
    {
        location = at;
        return {TaskAccess::Take(task), *this, false};
    }

    template <class T>
    [[gnu::noinline]] Awaiter<T, AwaitAs::Plain, false> await_transform(const Task<T>& task,
                                                                        Location at = Location::current()) noexcept
    {
        location = at;
        return {TaskAccess::Share(task), *this, false};
    }

    template <class T, AwaitAs As>
    [[gnu::noinline]] Awaiter<T, As, true> await_transform(Awaitable<T, As>&& wait,
                                                           Location at = Location::current()) noexcept
    {
        location = at;
        return {TaskAccess::Take(wait.task), *this, wait.isToTheEnd};
    }

    struct Cancellation : Exit {
        [[noreturn]] void await_resume() const noexcept { std::terminate(); }
    };
    Cancellation await_transform(CancelHere) noexcept { return {{{}, *this, TaskStatus::Cancelled}}; }
};

template <class T> struct ReturningCoroutine : AwaitingCoroutine {
    ReturningCoroutine() : AwaitingCoroutine(new TaskStateOf<T>) {}
    [[gnu::noinline]] void return_value(T value)
    {
        static_cast<TaskStateOf<T>*>(state)->value.emplace(std::move(value));
    }
};

template <> struct ReturningCoroutine<void> : AwaitingCoroutine {
    ReturningCoroutine() : AwaitingCoroutine(new TaskStateOf<void>) {}
    void return_void() noexcept {}
};

enum class CoroutineKind { Free, OfComponent, OfSharedObject };

template <class T, CoroutineKind Kind> struct Promise : ReturningCoroutine<T> {
    [[gnu::noinline]] Promise()
        requires(Kind == CoroutineKind::Free)
    {
        Begin(nullptr);
    }

    // For a member function, the compiler passes the function's object as `self`, for a free function its first
    // argument.
    template <class Self, class... Arguments>
        requires(Kind != CoroutineKind::Free)
    [[gnu::noinline]] explicit Promise(Self& self, Arguments&...)
    {
        if constexpr (Kind == CoroutineKind::OfComponent) {
            Begin(const_cast<std::remove_const_t<Self>*>(&self));
        } else {
            this->sharedObject = self.shared_from_this();
            Begin(nullptr);
        }
    }

    Task<T> get_return_object() noexcept { return Task<T>(static_cast<TaskStateOf<T>*>(this->state)); }

private:
    void Begin(Owner* component) noexcept
    {
        this->handle = std::coroutine_handle<Promise>::from_promise(*this);
        this->Enter(component);
    }
};

template <class Argument>
constexpr bool OutlivesAWait = !std::is_reference_v<Argument> && !std::is_same_v<Argument, std::string_view>
                               && (!std::is_pointer_v<Argument> || std::is_const_v<std::remove_pointer_t<Argument>>);

template <class Self>
concept LivesInAScene = std::is_base_of_v<SceneObject, Self>;

template <class Self>
concept IsHeldBySharedPtr = requires(Self& self) { self.shared_from_this(); };

template <class First> consteval CoroutineKind KindByFirstArgument()
{
    using Self = std::remove_cvref_t<First>;
    if constexpr (!std::is_lvalue_reference_v<First>) {
        return CoroutineKind::Free;
    } else {
        static_assert(LivesInAScene<Self> || IsHeldBySharedPtr<Self>,
                      "A coroutine must be a free function, or a member of a component or of a class that derives from "
                      "std::enable_shared_from_this. It cannot be a lambda.");
        return LivesInAScene<Self> ? CoroutineKind::OfComponent : CoroutineKind::OfSharedObject;
    }
}

template <class T, class First = int, class... Rest> struct PromiseFor {
    static_assert((std::is_lvalue_reference_v<First> || OutlivesAWait<First>) && (OutlivesAWait<Rest> && ...),
                  "A coroutine must take its arguments by value, because references, string_views and pointers may be "
                  "invalid after its first co_await. Only pointers to const rows of tables are allowed.");
    using Type = Promise<T, KindByFirstArgument<First>()>;
};

} // namespace Detail
} // namespace Engine

template <class T, class... Arguments> struct std::coroutine_traits<Engine::Task<T>, Arguments...> {
    using promise_type = typename Engine::Detail::PromiseFor<T, Arguments...>::Type;
};
