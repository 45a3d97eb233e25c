#pragma once

#include "framework/savedata/SaveData.h"

// The deck that the player last looked at when choosing a deck for a live.
struct LiveDeckSelectSaveData : Orvel::SaveData::SaveData<LiveDeckSelectSaveData> {
    int DeckId = 1;

    static const RecordTable<LiveDeckSelectSaveData>& Describe();
};
