#pragma once

#include "core/Record.h"

struct TrumpMaster;

enum class TrumpSuit { Club, Diamond, Heart, Spade };
const EnumTable& DescribeEnum(TrumpSuit);

// From the best hand to the worst.
enum class PokerHandCategory {
    RoyalStraightFlush,
    StraightFlush,
    FourOfAKind,
    FullHouse,
    Flush,
    Straight,
    ThreeOfAKind,
    TwoPair,
    OnePair,
    HighCard,
};
const EnumTable& DescribeEnum(PokerHandCategory);

namespace Shared::Services {

// A playing card of the poker event.
struct EventTrump {
    int Number = 0; // 1 is the ace, 11 to 13 are jack, queen and king
    TrumpSuit Suit{};

    // From 0 for the two to 12 for the ace.
    int Rank() const;
    // The card's place among all 52 cards, counted from 0: by rank, and within a rank by suit.
    int CardId() const;
    const TrumpMaster* Master() const;
    int CharacterId() const;

    bool operator==(const EventTrump&) const = default;

    static const RecordTable<EventTrump>& Describe();
};

} // namespace Shared::Services
