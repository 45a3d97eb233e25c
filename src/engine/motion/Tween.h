#pragma once

#include "engine/motion/Animated.h"
#include "engine/motion/Motion.h"
#include "engine/tasks/Task.h"

#include <type_traits>

namespace Engine {

// A motion that is playing. It is a task, so it can be awaited, also late; dropping the handle stops nothing.
// When its owner or target is destroyed it ends as cancelled. An empty one counts as finished.
class Tween : public Task<> {
public:
    Tween() = default;

    // Sets the end value and runs the remaining steps and onDone.
    void Complete() const;

    // Sets the end value, and runs nothing. Waiters go on.
    void SkipToEnd() const;

    // The value stays where it is. Waiters are cancelled.
    void Stop() const { Cancel(); }

private:
    friend Tween Animate(Owner* owner, Motion motion);

    using Task::Task;
};

// Plays the motion from the next frame on; one that takes no time is done within the call.
// Two on one property both run, and the younger writes last.
Tween Animate(Owner* owner, Motion motion);

// From the value that the property has when the delay has passed, to `end`.
template <class T>
Motion MotionTo(AnimatedValue<T> property, std::type_identity_t<T> end, float seconds, TweenOptions options = {});

//     Animate(this, Animated::Alpha(_group), 0, 0.2f, {.ease = Ease::Linear});
template <class T>
Tween Animate(Owner* owner, AnimatedValue<T> property, std::type_identity_t<T> end, float seconds,
              TweenOptions options = {})
{
    return Animate(owner, MotionTo<T>(std::move(property), end, seconds, std::move(options)));
}

} // namespace Engine
