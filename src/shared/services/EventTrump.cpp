#include "shared/services/EventTrump.h"

#include "core/RecordTable.h"
#include "master/cards/CardMaster.h"
#include "master/events/PokerMasters.h"

const EnumTable& DescribeEnum(TrumpSuit)
{
    using enum TrumpSuit;
    static const EnumTable table{
        {Club, "Club", "Club"},
        {Diamond, "Diamond", "Diamond"},
        {Heart, "Heart", "Heart"},
        {Spade, "Spade", "Spade"},
    };
    return table;
}

const EnumTable& DescribeEnum(PokerHandCategory)
{
    using enum PokerHandCategory;
    static const EnumTable table{
        {RoyalStraightFlush, "RoyalStraightFlush", "R同花順"},
        {StraightFlush, "StraightFlush", "同花順"},
        {FourOfAKind, "FourOfAKind", "四條"},
        {FullHouse, "FullHouse", "Full House"},
        {Flush, "Flush", "Flash"},
        {Straight, "Straight", "順子"},
        {ThreeOfAKind, "ThreeOfAKind", "三條"},
        {TwoPair, "TwoPair", "兩對"},
        {OnePair, "OnePair", "一對"},
        {HighCard, "HighCard", "無對"},
    };
    return table;
}

namespace Shared::Services {

const RecordTable<EventTrump>& EventTrump::Describe()
{
    static const RecordTable<EventTrump> table{
        "EventTrump",
        {0, "Number", &EventTrump::Number},
        {1, "Suit", &EventTrump::Suit},
    };
    return table;
}

int EventTrump::Rank() const
{
    return Number == 1 ? 12 : Number - 2;
}

int EventTrump::CardId() const
{
    return Rank() * 4 + static_cast<int>(Suit);
}

const TrumpMaster* EventTrump::Master() const
{
    return TrumpMaster::Get({Suit, Number});
}

int EventTrump::CharacterId() const
{
    return CardMaster::Get(Master()->ImageId)->CharacterPrimaryKey;
}

} // namespace Shared::Services
