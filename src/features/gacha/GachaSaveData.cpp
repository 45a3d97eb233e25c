#include "features/gacha/GachaSaveData.h"

#include "core/RecordTable.h"

const RecordTable<GachaSaveData>& GachaSaveData::Describe()
{
    static const RecordTable<GachaSaveData> table{
        "GachaSaveData",
        {"CheckedGachaIDs", &GachaSaveData::CheckedGachaIDs},
    };
    return table;
}
