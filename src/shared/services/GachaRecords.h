#pragma once

#include "core/Record.h"
#include "shared/objects/Card.h"
#include "shared/objects/Inventory.h"
#include "shared/objects/Reward.h"

namespace Shared::Services {

// The player's counters in an audition gacha. It shows several sets of cards, of which the player keeps one.
struct GachaAuditionCount {
    int LimitCount = 0;    // how often the player has kept a set
    int AuditionCount = 0; // how many sets were drawn since the player last kept one

    static const RecordTable<GachaAuditionCount>& Describe();
};

// The player's state in all gachas. All maps are by gacha id, only LimitCounts is by draw id. A missing count is 0.
struct GachaStatus {
    OrderedMap<int, int> BonusCounts;
    OrderedMap<int, int> LimitCounts; // how often each draw was used since its limit was last reset, by draw id
    OrderedMap<int, Date> OverrideEndDate;
    OrderedMap<int, int> SelectBonusCounts;
    OrderedMap<int, std::vector<int>> RouletteIds;
    OrderedMap<int, GachaAuditionCount> AuditionCounts;

    static const RecordTable<GachaStatus>& Describe();
};

// What the player got for a drawn card. AddDuplicate: a spare copy, because the player owns the card. RoyalStock: the
// common item for stacking, because the player has all the copies that the card can use. DuplicateNone: only shells,
// because cards of this rarity cannot be stacked, or because there is no common item for them at present. The other
// duplicates bring shells as well.
enum class GachaCardStatus { NewCard, AddDuplicate, RoyalStock, DuplicateNone };
const EnumTable& DescribeEnum(GachaCardStatus);

struct GachaCard {
    int CardId = 0;
    GachaCardStatus Status{};

    static const RecordTable<GachaCard>& Describe();
};

// The reply to a draw, and to keeping one of the sets of cards that an audition gacha has shown.
struct GachaResponse {
    std::vector<GachaCard> DrawCards;
    std::vector<std::shared_ptr<Objects::Card>> Cards; // the player's cards that are new or have changed
    OrderedMap<int, int> Stocks;
    int LimitCount = 0;
    int BonusCount = 0;
    int SelectBonusCount = 0;
    std::vector<Objects::Reward> PickupMemberDuplicateBonuses;
    int RouletteId = 0; // the id of the GachaRouletteMaster on which the roulette stopped; 0 if there was no roulette
    // All sets of cards that were drawn since the player last kept one.
    std::vector<std::vector<GachaCard>> AuditionCards;
    OrderedMap<int, int> DuplicateCards;

    static const RecordTable<GachaResponse>& Describe();
};

struct GachaSelectBonusResponse {
    int SelectBonusCount = 0;
    std::shared_ptr<Objects::Inventory> Inventory;

    static const RecordTable<GachaSelectBonusResponse>& Describe();
};

} // namespace Shared::Services
