#include "features/music/prepare/LiveDeckSelectSaveData.h"

#include "core/RecordTable.h"

const RecordTable<LiveDeckSelectSaveData>& LiveDeckSelectSaveData::Describe()
{
    static const RecordTable<LiveDeckSelectSaveData> table{"LiveDeckSelectSaveData",
                                                           {"DeckId", &LiveDeckSelectSaveData::DeckId}};
    return table;
}
