#pragma once

#include "framework/savedata/SaveData.h"

struct EventMedleySetlistMaster;

// Stores which medley (set list) of a medley event the player has chosen. The power of decks is calculated with the
// bonus of this medley. AggregationId is the id of the aggregation that counts the medley's points.
struct EventSpecificSelectSaveData : Orvel::SaveData::SaveData<EventSpecificSelectSaveData> {
    int AggregationId = 0;

    // Returns the set list that the player has chosen, if it is available now. Otherwise returns the first available
    // set list, or null if there is none.
    const EventMedleySetlistMaster* Setlist() const;

    static const RecordTable<EventSpecificSelectSaveData>& Describe();
};
