#pragma once

#include "core/Record.h"

struct TowerMaster;
struct TowerStageMaster;

namespace Server {

// What a player has done in one tower.
struct TowerClimb {
    OrderedMap<int, int> HighScores; // by the floor's Order
    // The cards of the deck by slot; 0 for an empty slot. A list without entries stands for the deck that the client
    // recommends.
    std::vector<int> DeckCardIds;
    // The floors whose reward was paid, by the floor's Order. The high scores do not tell this, because an update may
    // change a floor's target.
    OrderedSet<int> PaidFloors;

    static const RecordTable<TowerClimb>& Describe();
};

struct TowerClimbs {
    OrderedMap<int, TowerClimb> ByTower;

    // Returns the Order of the highest floor up to which all targets are reached. Returns 0 if the first target is not
    // reached.
    int ClearedOrder(const TowerMaster* tower) const;
    // Whether the floor can be played. Normally, the targets of all lower floors must be reached. But if the floor's
    // own target is already reached, one of the lower targets may be missing, because an update may have raised it.
    bool IsOpen(const TowerStageMaster* floor) const;

    static const RecordTable<TowerClimbs>& Describe();

private:
    bool IsReached(const TowerStageMaster* floor) const;
};

} // namespace Server
