#pragma once

#include <array>
#include <cstdint>
#include <vector>

namespace Shared::Consts {

// The tables that rank every hand of five cards, from 1 for the royal flush to 7462 for seven-five-four-three-two.
// Each is worked out at its first use.
class EventPokerConsts {
public:
    // How many cards a hand has of each rank, the twos first.
    using RankCounts = std::array<std::int16_t, 13>;
    using DpTable = std::array<std::array<std::array<int, 10>, 14>, 5>;

    // By card id: the bit of its rank, and a 1 in the three bits that count its suit.
    static const std::vector<std::int16_t>& BinariesById();
    static const std::vector<std::int16_t>& SuitBitById();
    // By the sum of SuitBitById: 1 + the suit of a flush, else 0.
    static const std::vector<std::uint8_t>& Suits();
    // By the rank bits of five to seven cards of one suit: the best hand among them.
    static const std::vector<std::int16_t>& FlushRanks();
    // By IndexOf: the rank of a hand that is no flush.
    static const std::vector<std::int16_t>& Card5Ranks();
    // [d][n][k]: how many rows of a digit below d and n more digits, all below 5, add up to k.
    static const DpTable& Dp();

    static int IndexOf(const RankCounts& counts);
};

} // namespace Shared::Consts
