#pragma once

#include "framework/savedata/SaveData.h"

// The two entries in which the choice of songs is remembered. Both speak of downloads, and go when those are cleared.
struct MusicSelectSaveData : Orvel::SaveData::SaveData<MusicSelectSaveData> {
    static const RecordTable<MusicSelectSaveData>& Describe();
};

struct MovieModeSaveData : Orvel::SaveData::SaveData<MovieModeSaveData> {
    static const RecordTable<MovieModeSaveData>& Describe();
};
