#pragma once

#include "core/Record.h"
#include "framework/savedata/SaveData.h"

// The boss that the player attacked last, by its kind of room.
struct RaidBossSelectSaveData : Orvel::SaveData::SaveData<RaidBossSelectSaveData> {
    int SelectRoomId = 0;

    static const RecordTable<RaidBossSelectSaveData>& Describe();
};
