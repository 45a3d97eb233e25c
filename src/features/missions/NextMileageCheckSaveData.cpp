#include "features/missions/NextMileageCheckSaveData.h"

#include "core/RecordTable.h"

void NextMileageCheckSaveData::RecordUseDiamond()
{
    _hasUseDiamondRecord = true;
    Save();
}

const RecordTable<NextMileageCheckSaveData>& NextMileageCheckSaveData::Describe()
{
    static const RecordTable<NextMileageCheckSaveData> table{
        "NextMileageCheckSaveData",
        {"_hasUseDiamondRecord", &NextMileageCheckSaveData::_hasUseDiamondRecord},
    };
    return table;
}
