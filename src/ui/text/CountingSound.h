#pragma once

#include <memory>

// Ticks while it lives, for numbers that count up. Several that count at the same time share one ticking, for their
// ticks would fall together and be far louder than one.
class CountingSound {
public:
    CountingSound();

private:
    class Ticking;

    std::shared_ptr<Ticking> _ticking;
};
