#pragma once

#include "framework/savedata/SaveData.h"

// Stores how many times the normal price the player wants to pay for a play. This choice applies to all events.
struct EventStockSelectSaveData : Orvel::SaveData::SaveData<EventStockSelectSaveData> {
    int Multiplier = 1;

    static const RecordTable<EventStockSelectSaveData>& Describe();
};
