#pragma once

#include <array>
#include <cstdint>
#include <vector>

namespace Shared::Consts {

// Tables for ranking poker hands. The best hand, a royal flush, has rank 1; the worst, 7-5-4-3-2 in mixed suits, has
// rank 7462. Each table is computed when it is first used.
class EventPokerConsts {
public:
    // How many twos, threes and so on a hand has. The aces come last.
    using RankCounts = std::array<std::int16_t, 13>;
    using DpTable = std::array<std::array<std::array<int, 10>, 14>, 5>;

    // Both tables are indexed by card id. BinariesById() has one bit set, which stands for the card's number.
    // SuitBitById() has a 1 in the three bits that belong to the card's suit, so that the sum over a hand counts the
    // cards of each suit.
    static const std::vector<std::int16_t>& BinariesById();
    static const std::vector<std::int16_t>& SuitBitById();
    // Indexed by the sum of SuitBitById() over the cards. The value is 1 + the suit that makes a flush, or 0 when none
    // does.
    static const std::vector<std::uint8_t>& Suits();
    // Indexed by the combined BinariesById() of five to seven cards of one suit. The value is the rank of the best hand
    // among them.
    static const std::vector<std::int16_t>& FlushRanks();
    // Indexed by IndexOf(). The value is the rank of a hand that is no flush.
    static const std::vector<std::int16_t>& Card5Ranks();
    // Dp()[d][n][k] is how many sequences of n + 1 digits add up to k, when the first digit is below d and the others
    // are below 5. IndexOf() numbers the possible hands by this.
    static const DpTable& Dp();

    static int IndexOf(const RankCounts& counts);
};

} // namespace Shared::Consts
