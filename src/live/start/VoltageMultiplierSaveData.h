#pragma once

#include "framework/savedata/SaveData.h"

// How much stamina the player spends on one play, for as many times the rewards.
struct VoltageMultiplierSaveData : Orvel::SaveData::SaveData<VoltageMultiplierSaveData> {
    int Multiplier = 1;
    int DJSimulatorMultiplier = 1;

    // Within what can be chosen.
    int GetMultiplier(bool isDJSimulator) const;
    void SaveMultiplier(bool isDJSimulator, int value);

    static const RecordTable<VoltageMultiplierSaveData>& Describe();
};
