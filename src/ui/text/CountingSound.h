#pragma once

#include <memory>

// Plays a ticking sound as long as it exists, for numbers that count up. Several numbers that count at the same time
// share one sound. With several sounds, the ticks would coincide and be far too loud.
class CountingSound {
public:
    CountingSound();

private:
    class Ticking;

    std::shared_ptr<Ticking> _ticking;
};
