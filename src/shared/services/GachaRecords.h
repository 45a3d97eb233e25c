#pragma once

#include "core/Record.h"
#include "shared/objects/Card.h"
#include "shared/objects/Inventory.h"
#include "shared/objects/Reward.h"

namespace Shared::Services {

// The counters of an audition gacha.
struct GachaAuditionCount {
    int LimitCount = 0;    // loops completed
    int AuditionCount = 0; // draws of the present loop

    static const RecordTable<GachaAuditionCount>& Describe();
};

// The player's counters in all gachas. What is absent is 0.
struct GachaStatus {
    OrderedMap<int, int> BonusCounts; // by gacha id, like all but the next
    OrderedMap<int, int> LimitCounts; // by draw id
    OrderedMap<int, Date> OverrideEndDate;
    OrderedMap<int, int> SelectBonusCounts;
    OrderedMap<int, std::vector<int>> RouletteIds;
    OrderedMap<int, GachaAuditionCount> AuditionCounts;

    static const RecordTable<GachaStatus>& Describe();
};

// What became of a drawn card. RoyalStock: the stack item of its rarity was given instead.
enum class GachaCardStatus { NewCard, AddDuplicate, RoyalStock, DuplicateNone };
const EnumTable& DescribeEnum(GachaCardStatus);

// A drawn card.
struct GachaCard {
    int CardId = 0;
    GachaCardStatus Status{};

    static const RecordTable<GachaCard>& Describe();
};

// The result of a draw, or of keeping an audition.
struct GachaResponse {
    std::vector<GachaCard> DrawCards;
    std::vector<std::shared_ptr<Objects::Card>> Cards; // the owned cards that are new or changed
    OrderedMap<int, int> Stocks;
    int LimitCount = 0;
    int BonusCount = 0;
    int SelectBonusCount = 0;
    std::vector<Objects::Reward> PickupMemberDuplicateBonuses;
    int RouletteId = 0;                                // the slot that was hit; 0: none
    std::vector<std::vector<GachaCard>> AuditionCards; // every draw of the present loop
    OrderedMap<int, int> DuplicateCards;

    static const RecordTable<GachaResponse>& Describe();
};

// The result of choosing a select bonus.
struct GachaSelectBonusResponse {
    int SelectBonusCount = 0;
    std::shared_ptr<Objects::Inventory> Inventory;

    static const RecordTable<GachaSelectBonusResponse>& Describe();
};

} // namespace Shared::Services
