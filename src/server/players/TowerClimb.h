#pragma once

#include "core/Record.h"

struct TowerMaster;
struct TowerStageMaster;

namespace Server {

// What a player has done in one tower.
struct TowerClimb {
    OrderedMap<int, int> HighScores; // by the floor's order
    std::vector<int> DeckCardIds;    // by slot, 0 for an empty one; empty: the recommendation
    OrderedSet<int> PaidFloors;      // by order. The high scores do not tell: a target may be changed.

    static const RecordTable<TowerClimb>& Describe();
};

// All towers of a player, by their ids.
struct TowerClimbs {
    OrderedMap<int, TowerClimb> ByTower;

    // The highest floor up to which every target is reached, or 0.
    int ClearedOrder(const TowerMaster* tower) const;
    // Whether no more than one target up to there is still to be reached. So a floor that was cleared stays open when
    // one below it is raised.
    bool IsOpen(const TowerStageMaster* floor) const;

    static const RecordTable<TowerClimbs>& Describe();

private:
    bool IsReached(const TowerStageMaster* floor) const;
};

} // namespace Server
