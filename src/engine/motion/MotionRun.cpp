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

    if (_body && isAtEnd)
        ShowEnd(seeking);
    else if (_body)
        ShowInside(std::max(0.0, played) / _motion.seconds, seeking);

    if (seeking.hasTweenEnded)
        return;
    if (options.onUpdate)
        RunGuarded(options.onUpdate);
    if (isAtEnd && options.onDone && seeking.runsSteps && !seeking.hasTweenEnded)
        RunGuarded(options.onDone);
}

void MotionRun::ShowInside(double rounds, const Seeking& seeking)
{
    const int round = FloorToInt(rounds);
    const float fraction = static_cast<float>(rounds - round);
    FinishRoundsBefore(round, seeking);
    if (!seeking.hasTweenEnded)
        _body->Show(_motion.options.ease(IsBackwards(round) ? 1 - fraction : fraction), seeking);
}

void MotionRun::ShowEnd(const Seeking& seeking)
{
    // An endless motion that is told to end must stop at its end value. A round that goes backwards would end at the
    // start value, so the motion then jumps to the end of the next round.
    const int loops = _motion.options.loops;
    const int lastRound = loops < 0 ? _round + IsBackwards(_round) : std::max(1, loops) - 1;
    FinishRoundsBefore(lastRound, seeking);
    if (!seeking.hasTweenEnded)
        _body->Show(IsBackwards(lastRound) ? 0 : 1, seeking);
}

// Jumps to the end of each round before `round`, one after another, so that a sequence calls its functions in every
// round. A round is one repetition of the motion.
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
