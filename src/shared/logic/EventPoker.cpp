#include "shared/logic/EventPoker.h"

#include "core/Combinations.h"
#include "master/events/PokerMasters.h"

namespace Shared::Logic {

using Consts::EventPokerConsts;
using Services::EventTrump;

PokerHandCategory EventPoker::CalculateHand(const Cards& cards, const std::vector<std::int16_t>& noFlushRanks)
{
    int suitCounts = 0;
    for (const EventTrump& card : cards)
        suitCounts += EventPokerConsts::SuitBitById().at(card.CardId());

    if (const int flushSuit = EventPokerConsts::Suits().at(suitCounts) - 1; flushSuit >= 0) {
        int ranks = 0;
        for (const EventTrump& card : cards) {
            if (card.Suit == static_cast<TrumpSuit>(flushSuit))
                ranks |= EventPokerConsts::BinariesById()[card.CardId()];
        }
        return GetPokerHand(EventPokerConsts::FlushRanks()[ranks]);
    }

    EventPokerConsts::RankCounts counts{};
    for (const EventTrump& card : cards)
        ++counts.at(card.Rank());
    return GetPokerHand(noFlushRanks.at(HashQuinary(counts)));
}

PokerHandCategory EventPoker::GetPokerHand(int handRank)
{
    // The rank of the weakest hand in each category except the last.
    static constexpr std::array WorstRanks{1, 10, 166, 322, 1599, 1609, 2467, 3325, 6185};
    if (handRank < 1)
        return PokerHandCategory::HighCard;
    return static_cast<PokerHandCategory>(std::ranges::lower_bound(WorstRanks, handRank) - WorstRanks.begin());
}

std::pair<PokerHandCategory, EventPoker::Cards> EventPoker::BestHand(const Cards& cards)
{
    constexpr std::size_t HandSize = 5;
    std::pair<PokerHandCategory, Cards> best{PokerHandCategory::HighCard, {}};
    for (const Cards& five : CreateCombination(cards, std::min(HandSize, cards.size())))
        if (const PokerHandCategory made = CalculateHand(five); best.second.empty() || made < best.first)
            best = {made, five};
    return best;
}

int EventPoker::HashQuinary(const EventPokerConsts::RankCounts& counts)
{
    return EventPokerConsts::IndexOf(counts);
}

EventPoker::Cards EventPoker::WithoutExtraCards(const Cards& hand, PokerHandCategory category)
{
    using enum PokerHandCategory;
    switch (category) {
    case RoyalStraightFlush:
    case StraightFlush:
    case FullHouse:
    case Flush:
    case Straight:
        return hand;
    case FourOfAKind:
    case ThreeOfAKind:
    case TwoPair:
    case OnePair: {
        Cards matched = hand;
        std::erase_if(matched, [&](const EventTrump& card) {
            return std::ranges::count(hand, card.Number, &EventTrump::Number) == 1;
        });
        return matched;
    }
    default:
        return {};
    }
}

std::vector<const PokerCharacterHandMaster*> EventPoker::CalculateCharacterHands(const Cards& cards)
{
    const int newest = cards.at(cards.size() - 1).CharacterId();
    std::multiset<int> shown;
    for (const EventTrump& card : cards)
        shown.insert(card.CharacterId());

    const bool isFirstDeal = cards.size() == FixedCardNum + 1;
    if (!isFirstDeal && shown.count(newest) > 1)
        return {};
    return PokerCharacterHandMaster::Where([&](const PokerCharacterHandMaster* hand) {
        return (isFirstDeal || std::ranges::count(hand->CharacterIds, newest) > 0)
               && std::ranges::all_of(hand->CharacterIds, [&](int id) { return shown.contains(id); });
    });
}

} // namespace Shared::Logic
