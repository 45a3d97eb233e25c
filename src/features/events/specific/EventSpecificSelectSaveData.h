#pragma once

#include "framework/savedata/SaveData.h"

struct EventMedleySetlistMaster;

// The set list whose bonus the player wants to see on decks.
struct EventSpecificSelectSaveData : Orvel::SaveData::SaveData<EventSpecificSelectSaveData> {
    int AggregationId = 0;

    // The first of those that can be played now, unless the player has chosen another of them. Null without any.
    const EventMedleySetlistMaster* Setlist() const;

    static const RecordTable<EventSpecificSelectSaveData>& Describe();
};
