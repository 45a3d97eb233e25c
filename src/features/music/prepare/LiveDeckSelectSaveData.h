#pragma once

#include "framework/savedata/SaveData.h"

// The deck that was last shown before a live.
struct LiveDeckSelectSaveData : Orvel::SaveData::SaveData<LiveDeckSelectSaveData> {
    int DeckId = 1;

    static const RecordTable<LiveDeckSelectSaveData>& Describe();
};
