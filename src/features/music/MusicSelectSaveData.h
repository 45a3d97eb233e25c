#pragma once

#include "core/OrderedSet.h"
#include "framework/savedata/SaveData.h"

// The two entries in which the choice of songs is remembered. Both speak of downloads, and go when those are cleared.
struct MusicSelectSaveData : Orvel::SaveData::SaveData<MusicSelectSaveData> {
    static const RecordTable<MusicSelectSaveData>& Describe();
};

struct MovieModeSaveData : Orvel::SaveData::SaveData<MovieModeSaveData> {
    // The songs whose live shows their movie instead of the stage.
    OrderedSet<int> OnMusicIds;

    // Read at its first use, and again after DeleteCache.
    static MovieModeSaveData& Instance();
    static void DeleteCache() { Instance() = Load(); }

    static const RecordTable<MovieModeSaveData>& Describe();
};
