#pragma once

#include "framework/savedata/SaveData.h"

struct EventMedleySetlistMaster;

// Stores the set list that the player has chosen. The power of decks is calculated with the bonus of this set list.
struct EventSpecificSelectSaveData : Orvel::SaveData::SaveData<EventSpecificSelectSaveData> {
    int AggregationId = 0;

    // Returns the chosen set list. If it is not open now, or none was chosen, returns the first one that is open. Null
    // if there is none.
    const EventMedleySetlistMaster* Setlist() const;

    static const RecordTable<EventSpecificSelectSaveData>& Describe();
};
