#include "engine/motion/MotionRun.h"

#include "core/Log.h"
#include "core/Numbers.h"
#include "engine/app/Clock.h"

#include <algorithm>

namespace Engine::Detail {

void MotionRun::Seek(double seconds, const Seeking& seeking)
{
    const TweenOptions& options = _motion.options;
    const double played = seconds - std::max(0.0f, options.delay);
    if (played < -Clock::Tolerance) {
        _round = 0;
        if (std::exchange(_place, Place::Before) != Place::Before && _body)
            _body->Rewind(seeking);
        return;
    }

    const bool isAtEnd = seconds + Clock::Tolerance >= _motion.TotalSeconds();
    if (isAtEnd && _place == Place::Behind)
        return;
    _place = isAtEnd ? Place::Behind : Place::Inside;
    if (!_body && _motion.begin)
        _body = _motion.begin();

    if (_body) {
        // When an endless motion is told to end, its last round must lead to its end value. A round that goes back is
        // therefore followed by one more.
        const int lastRound = options.loops < 0 ? _round + IsBackwards(_round) : std::max(1, options.loops) - 1;
        const double rounds = isAtEnd ? 0 : std::max(0.0, played) / _motion.seconds;
        const int round = isAtEnd ? lastRound : FloorToInt(rounds);
        FinishRoundsBefore(round, seeking);
        if (seeking.hasTweenEnded)
            return;
        const float fraction = static_cast<float>(rounds - round);
        if (isAtEnd)
            _body->Show(IsBackwards(round) ? 0 : 1, seeking);
        else
            _body->Show(options.ease(IsBackwards(round) ? 1 - fraction : fraction), seeking);
    }

    if (options.onUpdate && !seeking.hasTweenEnded)
        RunGuarded(options.onUpdate);
    if (isAtEnd && options.onDone && seeking.runsSteps && !seeking.hasTweenEnded)
        RunGuarded(options.onDone);
}

// Plays every round before this one to its end, so that none of a sequence's calls is missed.
void MotionRun::FinishRoundsBefore(int round, const Seeking& seeking)
{
    while (_round < round && !seeking.hasTweenEnded) {
        _body->Show(IsBackwards(_round) ? 0 : 1, seeking);
        if (seeking.hasTweenEnded)
            return;
        if (!_motion.options.swing || IsBackwards(_round))
            _body->Rewind(seeking);
        ++_round;
    }
    _round = round;
}

} // namespace Engine::Detail
