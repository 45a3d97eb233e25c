#pragma once

#include "core/Record.h"
#include "shared/objects/Card.h"
#include "shared/objects/Episode.h"
#include "shared/objects/Inventory.h"
#include "shared/objects/Level.h"
#include "shared/objects/Reward.h"
#include "shared/objects/Voltage.h"

namespace Shared::Services {

// The reply to training, stacking or a limit break: the changed card, and the new amounts of the items that were used.
struct UpgradeCardResponse {
    std::shared_ptr<Objects::Card> Card;
    OrderedMap<int, int> Stocks;
    OrderedMap<int, int> DuplicateCards;

    static const RecordTable<UpgradeCardResponse>& Describe();
};

// The reply to training a character's parameter: the parameter's new level, and the new amounts of the items that were
// used.
struct UpgradeParameterResponse {
    Objects::Level Level;
    OrderedMap<int, int> Stocks;

    static const RecordTable<UpgradeParameterResponse>& Describe();
};

struct QuestMapStatus {
    int Id = 0;
    int PlayableCount = 0; // how many more lives the player can clear on this map today
    int ClearedOrder = 0;  // the highest Order of the blocks that the player has cleared; 0 when there is none

    // Whether a block is left to clear, and the player may still play on this map today.
    bool IsNew() const;

    static const RecordTable<QuestMapStatus>& Describe();
};

// What the player has gained by reading an episode.
struct EpisodeResponse {
    std::optional<Objects::Episode> Episode;
    std::shared_ptr<Objects::Inventory> Inventory;
    OrderedMap<int, Objects::Level> Units;           // the levels that changed, by unit id
    std::optional<Objects::Level> ModifiedUserLevel; // absent when unchanged
    std::optional<Objects::Voltage> Voltage;         // absent when unchanged
    std::vector<Objects::Reward> ShowRewards;

    static const RecordTable<EpisodeResponse>& Describe();
};

} // namespace Shared::Services
