#pragma once

#include "framework/savedata/SaveData.h"

struct EventMedleySetlistMaster;

// The set list whose bonus the player wants to see on decks.
struct EventSpecificSelectSaveData : Orvel::SaveData::SaveData<EventSpecificSelectSaveData> {
    int AggregationId = 0;

    // Null unless it can be played now.
    const EventMedleySetlistMaster* Setlist() const;

    static const RecordTable<EventSpecificSelectSaveData>& Describe();
};
