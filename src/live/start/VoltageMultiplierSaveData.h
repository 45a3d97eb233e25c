#pragma once

#include "framework/savedata/SaveData.h"

// How much stamina the player spends on one play. The rewards are multiplied by the same number.
struct VoltageMultiplierSaveData : Orvel::SaveData::SaveData<VoltageMultiplierSaveData> {
    int Multiplier = 1;
    int DJSimulatorMultiplier = 1;

    // The stored number, limited to what can be chosen.
    int GetMultiplier(bool isDJSimulator) const;
    void SaveMultiplier(bool isDJSimulator, int value);

    static const RecordTable<VoltageMultiplierSaveData>& Describe();
};
