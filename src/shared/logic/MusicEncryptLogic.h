#pragma once

#include <cstdint>

// Calculates the key to a song's encrypted sound from what the server sends for the song. If the source is 0, so is the
// key, and the sound is not encrypted.
namespace Shared::Logic::MusicEncryptLogic {

constexpr int GetRound(int roundParameter)
{
    return 8 + (roundParameter & 0xF) + (roundParameter >> 8 & 0xF);
}

constexpr std::uint64_t Xorshift(std::uint64_t value, int roundCount)
{
    for (int round = 0; round < roundCount; ++round) {
        value ^= value << 13;
        value ^= value >> 7;
        value ^= value << 17;
    }
    return value;
}

} // namespace Shared::Logic::MusicEncryptLogic
