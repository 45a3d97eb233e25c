#pragma once

#include "framework/adv/ADVUserConfig.h"
#include "framework/savedata/SaveData.h"

struct ADVUserConfigSaveData : Orvel::SaveData::SaveData<ADVUserConfigSaveData> {
    Orvel::ADV::ADVUserConfig UserConfig{.TextSpeed = 1.0f / 12};

    static const RecordTable<ADVUserConfigSaveData>& Describe();
};
