#pragma once

#include "engine/motion/Motion.h"

namespace Engine::Detail {

// Plays one motion by being told the time: it knows of delay, rounds and ease, but of no clock.
class MotionRun {
public:
    explicit MotionRun(Motion motion) : _motion(std::move(motion)) {}

    // Seconds count from before the delay, and may also fall. While it stays before its start or behind its end,
    // a run writes nothing, so that others can move the same property.
    void Seek(double seconds, const Seeking& seeking);

    bool IsAtEnd() const { return _place == Place::Behind; }

private:
    enum class Place { Before, Inside, Behind };

    void PassRoundsUpTo(int round, const Seeking& seeking);
    bool GoesBackIn(int round) const { return _motion.options.swing && round % 2 == 1; }

    Motion _motion;
    std::unique_ptr<MotionBody> _body;
    Place _place = Place::Before;
    int _round = 0;
};

} // namespace Engine::Detail
