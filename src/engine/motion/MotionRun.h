#pragma once

#include "engine/motion/Motion.h"

namespace Engine::Detail {

// Plays one motion, with its delay, ease and number of rounds. It reads no clock: Seek() tells it the time.
class MotionRun {
public:
    explicit MotionRun(Motion motion) : _motion(std::move(motion)) {}

    // Moves the motion to this time, which is counted from the beginning of the delay. The time may also go back. The
    // property is written while the motion runs, and once more when the time leaves the motion at either end. Before
    // and after the motion, another motion can change the same property.
    void Seek(double seconds, const Seeking& seeking);

    bool IsAtEnd() const { return _place == Place::Behind; }

private:
    enum class Place { Before, Inside, Behind };

    // `rounds` is the time since the start, counted in rounds: 2.25 is a quarter into the third round.
    void ShowInside(double rounds, const Seeking& seeking);
    void ShowEnd(const Seeking& seeking);
    void FinishRoundsBefore(int round, const Seeking& seeking);
    bool IsBackwards(int round) const { return _motion.options.swing && round % 2 == 1; }

    Motion _motion;
    std::unique_ptr<MotionBody> _body;
    Place _place = Place::Before;
    int _round = 0;
};

} // namespace Engine::Detail
