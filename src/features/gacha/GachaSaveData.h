#pragma once

#include "core/OrderedSet.h"
#include "framework/savedata/SaveData.h"

// What the gacha screens remember on this device.
struct GachaSaveData : Orvel::SaveData::SaveData<GachaSaveData> {
    OrderedSet<int> CheckedGachaIDs; // those that the player has looked at

    static const RecordTable<GachaSaveData>& Describe();
};
