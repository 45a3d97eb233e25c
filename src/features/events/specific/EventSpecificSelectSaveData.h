#pragma once

#include "framework/savedata/SaveData.h"

struct EventMedleySetlistMaster;

// Stores which set list the player has chosen, by the id of the aggregation that counts its points. The power of decks
// is calculated with the bonus of this set list.
struct EventSpecificSelectSaveData : Orvel::SaveData::SaveData<EventSpecificSelectSaveData> {
    int AggregationId = 0;

    // Returns the set list that the player has chosen, if it is available now. Otherwise returns the first available
    // set list, or null if there is none.
    const EventMedleySetlistMaster* Setlist() const;

    static const RecordTable<EventSpecificSelectSaveData>& Describe();
};
