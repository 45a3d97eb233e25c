#pragma once

#include <cstdint>
#include <string_view>

namespace Compose {

// Random numbers, for white noise and for everything that is left to chance. The same seed always gives the same
// numbers, so that a score always gives the same sound.
class Noise {
public:
    explicit Noise(std::uint32_t seed) : _state(seed * 2654435761u + 1013904223u)
    {
        Step();
        Step();
    }

    static std::uint32_t SeedOf(std::string_view text, std::uint32_t number)
    {
        std::uint32_t hash = 2166136261u ^ (number * 16777619u);
        for (const unsigned char character : text)
            hash = (hash ^ character) * 16777619u;
        return hash | 1;
    }

    // Returns a random number from -1 to 1.
    float Next() { return static_cast<float>(static_cast<std::int32_t>(Step())) / 2147483648.0f; }
    // Returns a random number from 0 to 1.
    float NextShare() { return static_cast<float>(Step() >> 8) / 16777216.0f; }

private:
    std::uint32_t Step()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        return _state ^= _state << 5;
    }

    std::uint32_t _state;
};

} // namespace Compose
