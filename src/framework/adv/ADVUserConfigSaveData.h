#pragma once

#include "framework/adv/ADVUserConfig.h"
#include "framework/savedata/SaveData.h"

// Keeps the player's settings for stories on this device.
struct ADVUserConfigSaveData : Orvel::SaveData::SaveData<ADVUserConfigSaveData> {
    Orvel::ADV::ADVUserConfig UserConfig{.TextSpeed = 1.0f / 12};

    static const RecordTable<ADVUserConfigSaveData>& Describe();
};
