#include "core/Random.h"

#include "core/Date.h"

namespace Engine {

Random& Random::Shared()
{
    static Random shared(Date::MachineUtcNow().Ticks());
    return shared;
}

// The algorithm is SplitMix64, which has no bad seeds. Even neighbouring seeds give quite different numbers.
std::uint64_t Random::Next()
{
    std::uint64_t bits = _state += 0x9E3779B97F4A7C15;
    bits = (bits ^ bits >> 30) * 0xBF58476D1CE4E5B9;
    bits = (bits ^ bits >> 27) * 0x94D049BB133111EB;
    return bits ^ bits >> 31;
}

float Random::Float()
{
    constexpr int Steps = 1 << 24; // with more steps, a float could not represent each of them exactly
    return static_cast<float>(Int(0, Steps + 1)) / Steps;
}

float Random::Float(float from, float to)
{
    return LerpUnclamped(from, to, Float());
}

int Random::Int(int from, int end)
{
    return static_cast<int>(Long(from, end));
}

std::int64_t Random::Long(std::int64_t from, std::int64_t end)
{
    if (end <= from)
        return from;
    const std::uint64_t count = static_cast<std::uint64_t>(end) - from;
    return from + static_cast<std::uint64_t>(static_cast<unsigned __int128>(Next()) * count >> 64);
}

} // namespace Engine
