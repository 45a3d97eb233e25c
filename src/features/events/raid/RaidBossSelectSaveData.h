#pragma once

#include "core/Record.h"
#include "framework/savedata/SaveData.h"

// Stores which boss the player has chosen last, by its RaidBossMaster::RoomId.
struct RaidBossSelectSaveData : Orvel::SaveData::SaveData<RaidBossSelectSaveData> {
    int SelectRoomId = 0;

    static const RecordTable<RaidBossSelectSaveData>& Describe();
};
