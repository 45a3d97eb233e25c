#pragma once

#include "engine/app/TimeBase.h"
#include "engine/base/Subscription.h"

#include <functional>
#include <memory>

namespace Engine {

// The handle of a timer. Dropping it stops nothing: a timer ends with its owner.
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

// Whether a repeating timer also fires inside the call that starts it.
enum class Begin { Now, Later };

// Repeats, at most once per frame and without drifting. Throws std::invalid_argument for a period of 0 or less.
Timer Every(Owner* owner, float seconds, std::function<void()> function, Begin begin = Begin::Later,
            TimeBase timeBase = TimeBase::Game);

// Fires once; inside the call for 0 or less.
Timer After(Owner* owner, float seconds, std::function<void()> function, TimeBase timeBase = TimeBase::Game);

} // namespace Engine
