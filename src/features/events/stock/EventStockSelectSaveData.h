#pragma once

#include "framework/savedata/SaveData.h"

// How many times its price the player wants to pay for one play of an event. It holds for all events.
struct EventStockSelectSaveData : Orvel::SaveData::SaveData<EventStockSelectSaveData> {
    int Multiplier = 1;

    static const RecordTable<EventStockSelectSaveData>& Describe();
};
