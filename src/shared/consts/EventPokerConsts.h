#pragma once

#include <array>
#include <cstdint>
#include <vector>

namespace Shared::Consts {

// Tables for ranking poker hands. The best hand, a royal flush, has rank 1; the worst, 7-5-4-3-2 in mixed suits, has
// rank 7462. Except for Dp(), the tables are computed when they are first used.
class EventPokerConsts {
public:
    // The number of twos, threes and so on in a hand. The aces come last.
    using RankCounts = std::array<std::int16_t, 13>;
    using DpTable = std::array<std::array<std::array<int, 10>, 14>, 5>;

    // Both tables are indexed by card id. An entry of BinariesById() has one bit set, which stands for the card's rank,
    // from two to ace. An entry of SuitBitById() has a three-bit number for each suit: 1 for the card's own suit, and 0
    // for the others. So the sum over a hand counts the cards of each suit.
    static const std::vector<std::int16_t>& BinariesById();
    static const std::vector<std::int16_t>& SuitBitById();
    // Tells whether a hand is a flush, and of which suit. The index is the sum of SuitBitById() over the cards. The
    // value is 0 if no suit has five cards, and otherwise the TrumpSuit plus 1.
    static const std::vector<std::uint8_t>& Suits();
    // The ranks of flushes. The index is the bitwise OR of the BinariesById() entries of five to seven cards of one
    // suit. The value is the rank of the best hand among these cards.
    static const std::vector<std::int16_t>& FlushRanks();
    // The ranks of all hands that are not a flush, indexed by IndexOf().
    static const std::vector<std::int16_t>& Card5Ranks();
    // Used by IndexOf() to number the possible hands. Dp()[c][n][k] tells in how many ways k cards can be spread
    // over one rank and the n ranks after it, with fewer than c cards of the first rank, and at most four of each other
    // rank. For n = 0, the table contains only zeros, because IndexOf() has nothing to add for the last rank.
    static const DpTable& Dp();

    static int IndexOf(const RankCounts& counts);
};

} // namespace Shared::Consts
