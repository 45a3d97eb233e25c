#include "server/players/TowerClimb.h"

#include "core/RecordTable.h"
#include "master/cards/CardMaster.h"
#include "master/quests/TowerMaster.h"
#include "server/store/ShownRecord.h"

namespace Server {

static const ShownRecord<TowerClimbs> shownClimbs([](TowerClimbs& climbs, TableFilter& filter) {
    for (auto& [towerId, climb] : climbs.ByTower)
        filter.KeepSlots<CardMaster>(climb.DeckCardIds);
});

const RecordTable<TowerClimb>& TowerClimb::Describe()
{
    static const RecordTable<TowerClimb> table{
        "TowerClimb",
        {0, "HighScores", &TowerClimb::HighScores},
        {1, "DeckCardIds", &TowerClimb::DeckCardIds},
        {2, "PaidFloors", &TowerClimb::PaidFloors},
    };
    return table;
}

const RecordTable<TowerClimbs>& TowerClimbs::Describe()
{
    static const RecordTable<TowerClimbs> table{"TowerClimbs", {0, "ByTower", &TowerClimbs::ByTower}};
    return table;
}

int TowerClimbs::ClearedOrder(const TowerMaster* tower) const
{
    int cleared = 0;
    for (const TowerStageMaster* floor : TowerStageMaster::GetList()) {
        if (floor->TowerPrimaryKey != tower->Id)
            continue;
        if (!IsReached(floor))
            break;
        cleared = floor->Order;
    }
    return cleared;
}

bool TowerClimbs::IsOpen(const TowerStageMaster* floor) const
{
    const auto isToBeReached = [&](const TowerStageMaster* each) {
        return each->TowerPrimaryKey == floor->TowerPrimaryKey && each->Order <= floor->Order && !IsReached(each);
    };
    return std::ranges::count_if(TowerStageMaster::GetList(), isToBeReached) <= 1;
}

bool TowerClimbs::IsReached(const TowerStageMaster* floor) const
{
    const TowerClimb* climb = ByTower.Find(floor->TowerPrimaryKey);
    const int* highScore = climb ? climb->HighScores.Find(floor->Order) : nullptr;
    return (highScore ? *highScore : 0) >= floor->TargetScore;
}

} // namespace Server
