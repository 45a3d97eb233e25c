#pragma once

#include "engine/app/TimeBase.h"
#include "engine/base/Ref.h"
#include "engine/motion/Curve.h"
#include "engine/tasks/CancelToken.h"

#include <functional>
#include <memory>
#include <optional>
#include <vector>

namespace Engine {

// How a motion speeds up and slows down: an ease or a curve. A curve is played from time 0 to its last key during the
// motion.
class Easing {
public:
    Easing(Ease ease = Ease::Unset) : _ease(ease) {}
    Easing(Curve curve) : _curve(std::move(curve)) {}

    bool IsUnset() const { return !_curve && _ease == Ease::Unset; }
    float operator()(float fraction) const;

private:
    Ease _ease = Ease::Unset;
    std::optional<Curve> _curve;
};

// What happens to a tween when its token is cancelled.
enum class OnCancel { Stop, Complete };

// A motion inside a sequence ignores its own `timeBase`, `token` and `onCancel`. The options of the whole sequence
// apply instead.
struct TweenOptions {
    static constexpr int Endless = -1;

    Easing ease = {};
    float delay = 0;
    int loops = 1;      // number of rounds, or Endless; each starts again from the start value
    bool swing = false; // every second round goes backwards instead
    TimeBase timeBase = TimeBase::Game;
    std::function<void()> onUpdate = {};
    std::function<void()> onDone = {};
    CancelToken token = {};
    OnCancel onCancel = OnCancel::Stop;
};

// Passed to a motion whenever the motion is moved to another time. Tells the motion whether to call functions on the
// way, and when to stop.
struct Seeking {
    // whether the motion calls the functions whose time it passes: onDone, and the functions in a sequence
    bool runsSteps;
    // Becomes true if the tween is ended by a function that the motion calls. The motion must then return without
    // changing a value or calling another function.
    const bool& hasTweenEnded;
};

// A motion that is being played. It is created when the delay has passed, and keeps the start values that are read
// then.
class MotionBody {
public:
    virtual ~MotionBody() = default;

    // `progress` goes from 0 to 1 in each round, or from 1 to 0 if the round goes backwards. Some eases go beyond this
    // range on the way.
    virtual void Show(float progress, const Seeking& seeking) = 0;

    // Goes back to the state before the start, so that the next round can begin.
    virtual void Rewind(const Seeking& seeking) { Show(0, seeking); }
};

// The description of a movement. It does nothing until it is given to Animate or becomes part of a Sequence.
struct Motion {
    // The length of one round, without the delay.
    float seconds = 0;

    // Called once, when the delay has passed. Returns the object that makes the changes. Empty for a motion that only
    // waits.
    std::function<std::unique_ptr<MotionBody>()> begin;

    // The objects that the motion changes. When one of them is destroyed, the tween is cancelled.
    std::vector<Ref<Owner>> targets;
    TweenOptions options;

    // The length with the delay and all rounds; infinite for an endless motion.
    double TotalSeconds() const;

    // Makes a motion from `begin`, which is called once, when the delay has passed. `begin` reads the start values, and
    // returns a function that sets the values for a progress from 0 to 1.
    static Motion Of(Ref<Owner> target, float seconds, std::function<std::function<void(float)>()> begin,
                     TweenOptions options);
};

// Returns the options, with a linear ease if they have none. For motions that have a pace of their own, such as a shake
// or a sequence.
TweenOptions LinearUnlessEased(TweenOptions options);

} // namespace Engine
