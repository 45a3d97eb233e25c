#pragma once

#include "shared/consts/EventPokerConsts.h"
#include "shared/services/EventTrump.h"

struct PokerCharacterHandMaster;

namespace Shared::Logic {

// Finds out what a poker hand is worth, with the tables of EventPokerConsts.
class EventPoker {
public:
    using Cards = std::vector<Services::EventTrump>;

    static constexpr int UserCardNum = 7;
    static constexpr int FixedCardNum = 2;

    // Returns the category of a hand of five cards. If the hand is not a flush, its rank is read from `noFlushRanks`,
    // at the index that HashQuinary() returns. The best hand has rank 1.
    static PokerHandCategory
    CalculateHand(const Cards& cards,
                  const std::vector<std::int16_t>& noFlushRanks = Consts::EventPokerConsts::Card5Ranks());
    static PokerHandCategory GetPokerHand(int handRank);
    // Returns the best category that five of the cards can make, and the first five cards that make it.
    static std::pair<PokerHandCategory, Cards> BestHand(const Cards& cards);
    // Returns the position of `counts`, from 0, in the lexicographic order of all RankCounts with the same sum.
    static int HashQuinary(const Consts::EventPokerConsts::RankCounts& counts);
    // Returns the cards that form the category, such as the two cards of a pair. Returns no cards for HighCard.
    static Cards WithoutExtraCards(const Cards& hand, PokerHandCategory category);
    // Returns the character hands that the newest card has completed. A character hand is a group of characters who
    // bring extra coins when all of them are in the hand. The first three cards are dealt together, so for three cards
    // this returns every character hand that they contain.
    static std::vector<const PokerCharacterHandMaster*> CalculateCharacterHands(const Cards& cards);
};

} // namespace Shared::Logic
