#pragma once

#include <chrono>

namespace Engine {

// The machine's time at which a frame began. The clock and the sound are both read at it, so that they advance alike.
class FrameMoment {
public:
    using Time = std::chrono::steady_clock::time_point;

    static Time Get() { return _moment; }
    static void Take() { _moment = std::chrono::steady_clock::now(); }

private:
    static inline Time _moment = std::chrono::steady_clock::now();
};

} // namespace Engine
