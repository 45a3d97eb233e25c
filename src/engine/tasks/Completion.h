#pragma once

#include "engine/tasks/CancelToken.h"
#include "engine/tasks/Task.h"

#include <vector>

namespace Engine {

namespace Detail {

// Cancels a wait when its owner is destroyed or its token is cancelled.
class WaitLifetime {
public:
    WaitLifetime() = default;
    WaitLifetime(const WaitLifetime&) = delete;
    ~WaitLifetime() { _byToken.End(); }

    // If the owner is already destroyed, or the token already cancelled, cancels the task at once.
    void Bind(TaskState& state, Owner* owner, const CancelToken& token);

private:
    OwnedWait _byOwner;
    Subscription _byToken;
};

template <class T> constexpr bool CanBeCopied = std::is_copy_constructible_v<T>;
template <class T> constexpr bool CanBeCopied<std::vector<T>> = CanBeCopied<T>;

} // namespace Detail

// A task whose outcome is set by Complete(), Fail() or Cancel(). Only the first of these calls counts. The coroutines
// that wait for the task resume inside that call.
//
// The task is also cancelled when its owner is destroyed, when its token is cancelled, and when the last copy of the
// completion is destroyed without having set an outcome.
template <class T = void> class Completion {
public:
    explicit Completion(Owner* owner = Owner::Program(), const CancelToken& token = {}) : _state(new State)
    {
        _state->mayGetNewHandles = true;
        Join();
        _state->lifetime.Bind(*_state, owner, token);
    }

    Completion(const Completion& other) : _state(other._state) { Join(); }

    // Moving does not touch the shared state, so a completion can be moved to another thread and back again.
    Completion(Completion&& other) noexcept : _state(std::exchange(other._state, nullptr)) {}

    Completion& operator=(Completion other) noexcept
    {
        std::swap(_state, other._state);
        return *this;
    }

    ~Completion()
    {
        if (!_state)
            return;
        if (--_state->answerers == 0) {
            _state->mayGetNewHandles = false;
            Cancel();
        }
        _state->Release();
    }

    void Complete() const
        requires std::is_void_v<T>
    {
        if (IsOpen())
            _state->End(TaskStatus::Done);
    }

    template <class Value = T>
        requires(!std::is_void_v<T>)
    void Complete(Value&& value) const
    {
        if (!IsOpen())
            return;
        _state->value.emplace(std::forward<Value>(value));
        _state->End(TaskStatus::Done);
    }

    void Fail(std::exception_ptr error) const
    {
        if (IsOpen())
            _state->Fail(std::move(error));
    }

    void Cancel() const
    {
        if (IsOpen())
            _state->End(TaskStatus::Cancelled);
    }

    bool IsOpen() const { return _state && _state->IsRunning(); }

    Task<T> Get() const
    {
        if constexpr (Detail::CanBeCopied<T>)
            _state->AllowCopies();
        return Task<T>(_state);
    }

private:
    struct State : Detail::TaskStateOf<T> {
        Detail::WaitLifetime lifetime;
        int answerers = 0;
    };

    void Join()
    {
        if (_state) {
            ++_state->answerers;
            _state->Hold();
        }
    }

    State* _state;
};

} // namespace Engine
