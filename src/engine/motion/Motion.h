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

// An ease, or a curve that stands in for one: that is played from time 0 to its last key.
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

// What a cancelled token does to a tween.
enum class OnCancel { Stop, Complete };

// Inside a sequence, the time base and the token are those of the sequence.
struct TweenOptions {
    static constexpr int Endless = -1;

    Easing ease = {};
    float delay = 0;
    int loops = 1;      // Each round starts again from the start value,
    bool swing = false; // or every second one goes back.
    TimeBase timeBase = TimeBase::Game;
    std::function<void()> onUpdate = {};
    std::function<void()> onDone = {};
    CancelToken token = {};
    OnCancel onCancel = OnCancel::Stop;
};

// How a motion is being moved to another time.
struct Seeking {
    bool runsSteps;          // Whether the calls and completion steps on the way run.
    const bool& isOvertaken; // Becomes true when one of them has ended the tween: nothing more may happen.
};

// One playing of a motion, from the moment at which it has read its start values.
class MotionBody {
public:
    virtual ~MotionBody() = default;

    // Progress is 0 at the start of a round and 1 at its end; some eases go beyond.
    virtual void Show(float progress, const Seeking& seeking) = 0;

    // Back to before the start, for the next round.
    virtual void Rewind(const Seeking& seeking) { Show(0, seeking); }
};

// The description of a movement. It does nothing until it is given to Animate or becomes part of a Sequence.
struct Motion {
    // Of one round.
    float seconds = 0;

    // Called when the delay has passed.
    std::function<std::unique_ptr<MotionBody>()> begin;

    // What it moves. The tween ends when one of them does.
    std::vector<Ref<Owner>> targets;
    TweenOptions options;

    // With its delay and all rounds; infinite when it is endless.
    double TotalSeconds() const;

    // A motion that needs no more than a function of its progress. `begin` reads the start values and gives that.
    static Motion Of(Ref<Owner> target, float seconds, std::function<std::function<void(float)>()> begin,
                     TweenOptions options);
};

// For motions that have their pace in themselves: the options with a linear ease, unless they name one.
TweenOptions LinearUnlessEased(TweenOptions options);

} // namespace Engine
