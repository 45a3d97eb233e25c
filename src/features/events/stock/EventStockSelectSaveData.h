#pragma once

#include "framework/savedata/SaveData.h"

// Stores the boost that the player has chosen for plays that cost an event's items: the price of a play is multiplied
// by this number. The choice applies to all events.
struct EventStockSelectSaveData : Orvel::SaveData::SaveData<EventStockSelectSaveData> {
    int Multiplier = 1;

    static const RecordTable<EventStockSelectSaveData>& Describe();
};
