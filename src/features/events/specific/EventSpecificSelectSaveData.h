#pragma once

#include "framework/savedata/SaveData.h"

struct EventMedleySetlistMaster;

// Stores the set list that the player has chosen. The power of decks is calculated with the bonus of this set list.
struct EventSpecificSelectSaveData : Orvel::SaveData::SaveData<EventSpecificSelectSaveData> {
    int AggregationId = 0;

    // Returns the chosen set list. If none was chosen, or if the chosen one is not open now, returns the first set list
    // that is open. Returns null if no set list is open.
    const EventMedleySetlistMaster* Setlist() const;

    static const RecordTable<EventSpecificSelectSaveData>& Describe();
};
