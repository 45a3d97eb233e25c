#pragma once

#include "engine/app/TimeBase.h"
#include "engine/base/Subscription.h"

#include <functional>
#include <memory>

namespace Engine {

// A handle to stop a timer. Destroying the handle does not stop the timer, but destroying the timer's owner does.
class Timer {
public:
    struct State;

    Timer() = default;
    explicit Timer(std::weak_ptr<State> state) : _state(std::move(state)) {}

    void Stop() const;
    bool IsActive() const;

private:
    std::weak_ptr<State> _state;
};

// Whether a repeating timer also fires at once, inside the call that starts it.
enum class Begin { Now, Later };

// Calls the function every `seconds`, but at most once per frame. A late call does not delay the following ones. Throws
// std::invalid_argument for a period of 0 or less.
Timer Every(Owner* owner, float seconds, std::function<void()> function, Begin begin = Begin::Later,
            TimeBase timeBase = TimeBase::Game);

// Calls the function once, after `seconds`. For 0 or less, calls it at once, before After() returns.
Timer After(Owner* owner, float seconds, std::function<void()> function, TimeBase timeBase = TimeBase::Game);

} // namespace Engine
