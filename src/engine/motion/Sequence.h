#pragma once

#include "engine/motion/Tween.h"

namespace Engine {

// Puts motions, pauses and calls together into one motion.
//
//     _showing = Sequence()
//                    .Append(Animated::Y(_panel), 0, 0.3f, {.ease = Ease::OutBack})
//                    .Join(Animated::Alpha(_group), 1, 0.2f)
//                    .Wait(1)
//                    .Call([this] { Hide(); })
//                    .Play(this);
class Sequence {
public:
    // Adds the motion after everything that has been added so far.
    Sequence& Append(Motion motion) { return Add(_lastStart = _length, std::move(motion)); }

    // Starts the motion together with what was appended last.
    Sequence& Join(Motion motion) { return Add(_lastStart, std::move(motion)); }

    // Starts the motion at this time, in seconds from the start of the sequence. With a negative time, the first part
    // of the motion is skipped.
    Sequence& Insert(float at, Motion motion) { return Add(at, std::move(motion)); }

    // Append(), Join() and Insert() with the arguments of MotionTo() in place of a motion.
    template <class T>
    Sequence& Append(AnimatedValue<T> property, std::type_identity_t<T> end, float seconds, TweenOptions options = {})
    {
        return Append(MotionTo<T>(std::move(property), end, seconds, std::move(options)));
    }

    template <class T>
    Sequence& Join(AnimatedValue<T> property, std::type_identity_t<T> end, float seconds, TweenOptions options = {})
    {
        return Join(MotionTo<T>(std::move(property), end, seconds, std::move(options)));
    }

    template <class T>
    Sequence& Insert(float at, AnimatedValue<T> property, std::type_identity_t<T> end, float seconds,
                     TweenOptions options = {})
    {
        return Insert(at, MotionTo<T>(std::move(property), end, seconds, std::move(options)));
    }

    Sequence& Wait(float seconds) { return Append({.seconds = seconds}); }
    Sequence& Call(std::function<void()> step) { return Append({.options = {.onDone = std::move(step)}}); }
    Sequence& CallAt(float at, std::function<void()> step);

    float Seconds() const { return static_cast<float>(_length); }

    // The options apply to the sequence as a whole. The default ease is linear.
    Tween Play(Owner* owner, TweenOptions options = {}) const { return Animate(owner, ToMotion(std::move(options))); }
    Motion ToMotion(TweenOptions options = {}) const;

private:
    class Body;

    struct Part {
        double start;
        Motion motion;
    };

    // Throws std::invalid_argument for an endless motion, because only the sequence as a whole can be endless.
    Sequence& Add(double start, Motion motion);

    std::vector<Part> _parts; // sorted by start, then by the order in which they were added
    double _length = 0;
    double _lastStart = 0;
};

} // namespace Engine
