#pragma once

#include <chrono>

namespace Engine {

// The machine's time at which the current frame began. Both the clock and the sound use this time instead of asking the
// machine again, so that they advance by the same amount.
class FrameMoment {
public:
    using Time = std::chrono::steady_clock::time_point;

    static Time Get() { return _moment; }
    static void Take() { _moment = std::chrono::steady_clock::now(); }

private:
    static inline Time _moment = std::chrono::steady_clock::now();
};

} // namespace Engine
