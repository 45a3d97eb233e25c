#pragma once

#include "shared/consts/EventPokerConsts.h"
#include "shared/services/EventTrump.h"

struct PokerCharacterHandMaster;

namespace Shared::Logic {

// Tells what a poker hand is worth, by a few looks into the tables of EventPokerConsts.
class EventPoker {
public:
    using Cards = std::vector<Services::EventTrump>;

    static constexpr int UserCardNum = 7;
    static constexpr int FixedCardNum = 2;

    // Of five cards. `noFlushRanks` ranks the hands that are no flush.
    static PokerHandCategory
    CalculateHand(const Cards& cards,
                  const std::vector<std::int16_t>& noFlushRanks = Consts::EventPokerConsts::Card5Ranks());
    static PokerHandCategory GetPokerHand(int handRank);
    // What more than five cards make, and the five that make it.
    static std::pair<PokerHandCategory, Cards> BestHand(const Cards& cards);
    // The place of these counts among all with the same total, in lexicographic order.
    static int HashQuinary(const Consts::EventPokerConsts::RankCounts& counts);
    // The cards that make the hand what it is, without kickers.
    static Cards WithoutExtraCards(const Cards& hand, PokerHandCategory category);
    // With the first three cards, all that they complete; from then on, only those that the last card completes.
    static std::vector<const PokerCharacterHandMaster*> CalculateCharacterHands(const Cards& cards);
};

} // namespace Shared::Logic
