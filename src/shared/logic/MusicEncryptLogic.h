#pragma once

#include <cstdint>

// Turns what the server sends for a song into the key of its sound. A source of 0 gives the key 0: not enciphered.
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
