#include "features/mileage/NextMileageCheckSaveData.h"

#include "core/RecordTable.h"
#include "master/missions/MileageMaster.h"

void NextMileageCheckSaveData::RecordUseDiamond()
{
    _hasUseDiamondRecord = true;
    Save();
}

bool NextMileageCheckSaveData::IsRankedup(const std::string& updateDay, int point) const
{
    return _updateDay == updateDay && MileageMaster::Get(point)->Rank > MileageMaster::Get(_point)->Rank;
}

void NextMileageCheckSaveData::Save(std::string updateDay, int point)
{
    _hasUseDiamondRecord = false;
    _updateDay = std::move(updateDay);
    _point = point;
    Save();
}

const RecordTable<NextMileageCheckSaveData>& NextMileageCheckSaveData::Describe()
{
    static const RecordTable<NextMileageCheckSaveData> table{
        "NextMileageCheckSaveData",
        {"_updateDay", &NextMileageCheckSaveData::_updateDay},
        {"_point", &NextMileageCheckSaveData::_point},
        {"_hasUseDiamondRecord", &NextMileageCheckSaveData::_hasUseDiamondRecord},
    };
    return table;
}
