#include "master/events/PokerMasters.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<PokerCharacterHandMaster> pokerCharacterHandRegistration;
static const MasterRegistration<PokerCoinMultiplierMaster> pokerCoinMultiplierRegistration;
static const MasterRegistration<TrumpMaster> trumpRegistration;

const RecordTable<PokerCharacterHandMaster>& PokerCharacterHandMaster::Describe()
{
    static const RecordTable<PokerCharacterHandMaster> table{
        "PokerCharacterHandMaster",
        {0, "Id", &PokerCharacterHandMaster::Id},
        {1, "Name", &PokerCharacterHandMaster::Name},
        {2, "CoinAmount", &PokerCharacterHandMaster::CoinAmount},
        {3, "CharacterIds", &PokerCharacterHandMaster::CharacterIds},
    };
    return table;
}

const RecordTable<PokerCoinMultiplierMaster>& PokerCoinMultiplierMaster::Describe()
{
    static const RecordTable<PokerCoinMultiplierMaster> table{
        "PokerCoinMultiplierMaster",
        {0, "Hand", &PokerCoinMultiplierMaster::Hand},
        {1, "Multiplier", &PokerCoinMultiplierMaster::Multiplier},
    };
    return table;
}

const RecordTable<TrumpMaster>& TrumpMaster::Describe()
{
    static const RecordTable<TrumpMaster> table{
        "TrumpMaster",
        {0, "Suit", &TrumpMaster::Suit},
        {1, "Id", &TrumpMaster::Id},
        {2, "ImageId", &TrumpMaster::ImageId},
        {3, "Pose", &TrumpMaster::Pose},
    };
    return table;
}
