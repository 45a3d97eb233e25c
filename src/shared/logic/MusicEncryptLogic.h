#pragma once

#include <cstdint>

// Calculates the key to a song's encrypted sound from the MusicEncryptInfo that the server sends. If its Source is 0,
// the key is 0 as well, and the sound is not encrypted.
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
