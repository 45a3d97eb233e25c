#include "features/music/MusicSelectSaveData.h"

#include "core/RecordTable.h"

const RecordTable<MusicSelectSaveData>& MusicSelectSaveData::Describe()
{
    static const RecordTable<MusicSelectSaveData> table{"MusicSelectSaveData"};
    return table;
}

MovieModeSaveData& MovieModeSaveData::Instance()
{
    static MovieModeSaveData instance = Load();
    return instance;
}

const RecordTable<MovieModeSaveData>& MovieModeSaveData::Describe()
{
    static const RecordTable<MovieModeSaveData> table{"MovieModeSaveData",
                                                      {"_onMusicIdArray", &MovieModeSaveData::OnMusicIds}};
    return table;
}
