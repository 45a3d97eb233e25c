#include "features/music/MusicSelectSaveData.h"

#include "core/RecordTable.h"

const RecordTable<MusicSelectSaveData>& MusicSelectSaveData::Describe()
{
    static const RecordTable<MusicSelectSaveData> table{"MusicSelectSaveData"};
    return table;
}

const RecordTable<MovieModeSaveData>& MovieModeSaveData::Describe()
{
    static const RecordTable<MovieModeSaveData> table{"MovieModeSaveData"};
    return table;
}
