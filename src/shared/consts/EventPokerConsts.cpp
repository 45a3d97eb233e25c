#include "shared/consts/EventPokerConsts.h"

#include <bit>
#include <numeric>

#include "shared/services/EventTrump.h"

namespace Shared::Consts {

namespace {

using RankCounts = EventPokerConsts::RankCounts;

constexpr int RankCount = 13;
constexpr int SuitCount = 4;
constexpr int HandSize = 5;
constexpr int LargestDeal = 7;
constexpr int BitsPerSuit = 3;

// All hands that are worth the same.
struct HandClass {
    RankCounts Counts;
    bool IsFlush;
    int Weakness;
};

unsigned RankBits(const RankCounts& counts)
{
    unsigned bits = 0;
    for (int rank = 0; rank < RankCount; ++rank)
        bits |= (counts[rank] > 0 ? 1u : 0u) << rank;
    return bits;
}

PokerHandCategory CategoryOf(const RankCounts& counts, bool isStraight, bool isFlush)
{
    using enum PokerHandCategory;
    const int most = std::ranges::max(counts);
    switch (std::popcount(RankBits(counts))) {
    case 2:
        return most == 4 ? FourOfAKind : FullHouse;
    case 3:
        return most == 3 ? ThreeOfAKind : TwoPair;
    case 4:
        return OnePair;
    default:
        if (isFlush)
            return isStraight ? StraightFlush : Flush;
        return isStraight ? Straight : HighCard;
    }
}

// The higher the weakness, the weaker the hand. The weakness is a number in base 16. Its first digit is the category of
// the hand. The other digits stand for the cards, from 0 for an ace to 12 for a two. Larger groups of equal cards come
// first, and among groups of the same size the higher cards.
HandClass Classify(const RankCounts& counts, bool isFlush)
{
    constexpr unsigned AceToFive = 0b1'0000'0000'1111;
    constexpr int Base = 16;
    const unsigned bits = RankBits(counts);
    const bool isStraight = bits == AceToFive || bits >> std::countr_zero(bits) == 0b11111;

    int weakness = static_cast<int>(CategoryOf(counts, isStraight, isFlush));
    for (int group = SuitCount; group >= 1; --group) {
        for (int rank = RankCount - 1; rank >= 0; --rank) {
            // `weakness` gets one digit for each card, and a higher digit is weaker. The straight from ace to five is
            // the weakest straight, although it contains an ace. So all its digits are 13, which is higher than the
            // digit of any rank.
            for (int card = 0; counts[rank] == group && card < group; ++card)
                weakness = weakness * Base + (bits == AceToFive ? RankCount : RankCount - 1 - rank);
        }
    }
    return {counts, isFlush, weakness};
}

void AddHands(std::vector<HandClass>& hands, RankCounts& counts, int lowestRank, int missing)
{
    if (missing == 0) {
        hands.push_back(Classify(counts, false));
        if (std::ranges::max(counts) == 1)
            hands.push_back(Classify(counts, true));
        return;
    }
    for (int rank = lowestRank; rank < RankCount; ++rank) {
        if (counts[rank] == SuitCount)
            continue;
        ++counts[rank];
        AddHands(hands, counts, rank, missing - 1);
        --counts[rank];
    }
}

struct Ranking {
    std::vector<std::int16_t> Flushes = std::vector<std::int16_t>(1 << RankCount);
    std::vector<std::int16_t> Others;

    Ranking()
    {
        std::vector<HandClass> hands;
        RankCounts counts{};
        AddHands(hands, counts, 0, HandSize);
        std::ranges::sort(hands, {}, &HandClass::Weakness);

        Others.resize(std::ranges::count(hands, false, &HandClass::IsFlush));
        std::int16_t rank = 0;
        for (const HandClass& hand : hands)
            (hand.IsFlush ? Flushes[RankBits(hand.Counts)] : Others[EventPokerConsts::IndexOf(hand.Counts)]) = ++rank;

        // The best hand among six or seven cards is found by leaving out each card in turn.
        for (unsigned bits = 0; bits < Flushes.size(); ++bits) {
            if (std::popcount(bits) <= HandSize || std::popcount(bits) > LargestDeal)
                continue;
            Flushes[bits] = rank;
            for (unsigned bit = 1; bit <= bits; bit <<= 1)
                Flushes[bits] = std::min(Flushes[bits], Flushes[bits & ~bit]);
        }
    }
};

const Ranking& TheRanking()
{
    static const Ranking ranking;
    return ranking;
}

template <class T> std::vector<T> Tabulate(int size, auto valueAt)
{
    std::vector<T> table(size);
    for (int index = 0; index < size; ++index)
        table[index] = static_cast<T>(valueAt(index));
    return table;
}

} // namespace

const std::vector<std::int16_t>& EventPokerConsts::BinariesById()
{
    static const auto table = Tabulate<std::int16_t>(RankCount * SuitCount, [](int id) { return 1 << id / SuitCount; });
    return table;
}

const std::vector<std::int16_t>& EventPokerConsts::SuitBitById()
{
    static const auto table =
        Tabulate<std::int16_t>(RankCount * SuitCount, [](int id) { return 1 << BitsPerSuit * (id % SuitCount); });
    return table;
}

const std::vector<std::uint8_t>& EventPokerConsts::Suits()
{
    static const auto table = Tabulate<std::uint8_t>(1 << BitsPerSuit * SuitCount, [](int counts) {
        for (int suit = 0; suit < SuitCount; ++suit) {
            if ((counts >> BitsPerSuit * suit & 0b111) >= HandSize)
                return 1 + suit;
        }
        return 0;
    });
    return table;
}

const std::vector<std::int16_t>& EventPokerConsts::FlushRanks()
{
    return TheRanking().Flushes;
}

const std::vector<std::int16_t>& EventPokerConsts::Card5Ranks()
{
    return TheRanking().Others;
}

const EventPokerConsts::DpTable& EventPokerConsts::Dp()
{
    static constexpr DpTable table = [] {
        DpTable dp{};
        // rows[sum]: how many sequences of `length` digits, each from 0 to 4, have this sum
        std::array<int, 10> rows{1};
        for (int length = 1; length <= RankCount; ++length) {
            for (int sum = std::ssize(rows) - 1; sum > 0; --sum) {
                for (int digit = 1; digit <= std::min(sum, SuitCount); ++digit)
                    rows[sum] += rows[sum - digit];
            }
            for (int below = 1; below <= SuitCount; ++below) {
                const int digit = below - 1;
                for (int sum = 0; sum < std::ssize(rows); ++sum)
                    dp[below][length][sum] = dp[digit][length][sum] + (sum >= digit ? rows[sum - digit] : 0);
            }
        }
        return dp;
    }();
    return table;
}

int EventPokerConsts::IndexOf(const RankCounts& counts)
{
    int left = std::accumulate(counts.begin(), counts.end(), 0);
    int index = 0;
    for (int rank = 0; rank < RankCount && left > 0; ++rank) {
        index += Dp().at(counts[rank])[RankCount - 1 - rank].at(left);
        left -= counts[rank];
    }
    return index;
}

} // namespace Shared::Consts
