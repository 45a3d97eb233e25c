#pragma once

#include "core/Record.h"

struct TowerMaster;
struct TowerStageMaster;

namespace Server {

// What a player has done in one tower.
struct TowerClimb {
    OrderedMap<int, int> HighScores; // by the floor's Order
    // By slot, 0 for an empty one. When the whole list is empty, the client recommends a deck.
    std::vector<int> DeckCardIds;
    // By the floor's Order. The high scores do not tell which floors were paid, because a target may change.
    OrderedSet<int> PaidFloors;

    static const RecordTable<TowerClimb>& Describe();
};

// A player's progress in all towers, by tower id.
struct TowerClimbs {
    OrderedMap<int, TowerClimb> ByTower;

    // The Order of the highest floor up to which every target is reached, or 0.
    int ClearedOrder(const TowerMaster* tower) const;
    // Whether the floor can be played: at most one target, from the lowest floor up to this one, is still to be
    // reached. So a floor that was cleared stays open when the target of a floor below it is raised.
    bool IsOpen(const TowerStageMaster* floor) const;

    static const RecordTable<TowerClimbs>& Describe();

private:
    bool IsReached(const TowerStageMaster* floor) const;
};

} // namespace Server
