#include "features/tower/TowerSelectSaveData.h"

#include "app/home/HomeNews.h"
#include "core/RecordTable.h"
#include "master/quests/TowerMaster.h"

static const HomeNews newTowers(HomeButton::Live, [] { return TowerSelectSaveData::Load().AnyUnchecked(); });

std::vector<int> TowerSelectSaveData::ValidIds() const
{
    std::vector<int> ids;
    for (const TowerMaster* tower : TowerMaster::GetList())
        if (tower->IsValidTerm())
            ids.push_back(tower->Id);
    return ids;
}

const RecordTable<TowerSelectSaveData>& TowerSelectSaveData::Describe()
{
    static const RecordTable<TowerSelectSaveData> table{"TowerSelectSaveData", BaseRecord<CheckedIdList>()};
    return table;
}
