#pragma once

#include <exception>
#include <optional>
#include <utility>

namespace Engine {

template <class T = void> class TaskOutcome;

// What `co_await Outcome(task)` returns. It converts to true when the task was done, and otherwise holds the task's
// error.
template <> class TaskOutcome<void> {
public:
    TaskOutcome() = default;
    explicit TaskOutcome(std::exception_ptr error) : _error(std::move(error)) {}

    explicit operator bool() const { return !_error; }
    std::exception_ptr Error() const { return _error; }

    void Rethrow() const
    {
        if (_error)
            std::rethrow_exception(_error);
    }

    template <class E> const E* As() const
    {
        try {
            Rethrow();
            return nullptr;
        } catch (const E& error) {
            return &error;
        } catch (...) {
            return nullptr;
        }
    }

private:
    std::exception_ptr _error;
};

// Reading the result of a failed task rethrows its error.
template <class T> class TaskOutcome : public TaskOutcome<void> {
public:
    explicit TaskOutcome(std::exception_ptr error) : TaskOutcome<void>(std::move(error)) {}
    TaskOutcome(std::in_place_t, T value) : _value(std::move(value)) {}

    T& operator*() { return *operator->(); }
    const T& operator*() const { return *operator->(); }

    T* operator->()
    {
        Rethrow();
        return &*_value;
    }

    const T* operator->() const
    {
        Rethrow();
        return &*_value;
    }

private:
    std::optional<T> _value;
};

} // namespace Engine
