#include "features/home/background/HomeBackgroundSaveData.h"

#include "core/RecordTable.h"

const RecordTable<HomeBackgroundSaveData>& HomeBackgroundSaveData::Describe()
{
    static const RecordTable<HomeBackgroundSaveData> table{
        "HomeBackgroundSaveData",
        {"Mode", &HomeBackgroundSaveData::Mode},
    };
    return table;
}
