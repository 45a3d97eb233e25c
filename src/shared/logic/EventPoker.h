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

    // Returns the category of a hand of five cards. `noFlushRanks` is the table of ranks for hands that are no flush.
    static PokerHandCategory
    CalculateHand(const Cards& cards,
                  const std::vector<std::int16_t>& noFlushRanks = Consts::EventPokerConsts::Card5Ranks());
    static PokerHandCategory GetPokerHand(int handRank);
    // Returns the category of the best hand that can be made of five of these cards, and those five cards.
    static std::pair<PokerHandCategory, Cards> BestHand(const Cards& cards);
    // Returns the position of `counts` among all counts with the same sum, in lexicographic order.
    static int HashQuinary(const Consts::EventPokerConsts::RankCounts& counts);
    // Returns the cards that make the hand what it is, such as the two cards of a pair, without the others.
    static Cards WithoutExtraCards(const Cards& hand, PokerHandCategory category);
    // Returns the character hands that are complete for the first time. With three cards, which are dealt together,
    // that is every hand that they contain. With more, it is every hand that the last card has completed.
    static std::vector<const PokerCharacterHandMaster*> CalculateCharacterHands(const Cards& cards);
};

} // namespace Shared::Logic
