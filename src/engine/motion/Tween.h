#pragma once

#include "engine/motion/Animated.h"
#include "engine/motion/Motion.h"
#include "engine/tasks/Task.h"

#include <type_traits>

namespace Engine {

// A motion that is playing. A tween is a task, so it can be awaited, even after it has ended. Destroying the handle
// does not stop the tween, but destroying the tween's owner or target cancels it. An empty Tween counts as finished.
class Tween : public Task<> {
public:
    Tween() = default;

    // Sets the end value. If the tween is a sequence, its remaining functions are called too. Then onDone is called.
    void Complete() const;

    // Sets the end value, but calls neither the remaining functions of a sequence nor onDone. Coroutines that await the
    // tween continue.
    void SkipToEnd() const;

    // Leaves the value as it is. Coroutines that await the tween are cancelled.
    void Stop() const { Cancel(); }

private:
    friend Tween Animate(Owner* owner, Motion motion);

    using Task::Task;
};

// Plays the motion from the next frame on. A motion that takes no time is done when the call returns. Two tweens may
// change the same property: both run, and the one that was started later writes last.
Tween Animate(Owner* owner, Motion motion);

// Changes the property to `end`, starting from the value that it has when the delay has passed.
template <class T>
Motion MotionTo(AnimatedValue<T> property, std::type_identity_t<T> end, float seconds, TweenOptions options = {});

// Plays the motion that MotionTo() returns for these arguments:
//
//     Animate(this, Animated::Alpha(_group), 0, 0.2f, {.ease = Ease::Linear});
template <class T>
Tween Animate(Owner* owner, AnimatedValue<T> property, std::type_identity_t<T> end, float seconds,
              TweenOptions options = {})
{
    return Animate(owner, MotionTo<T>(std::move(property), end, seconds, std::move(options)));
}

} // namespace Engine
