#pragma once

#include "framework/savedata/SaveData.h"

// The stamina that the player has chosen to spend on each play. The rewards are multiplied by this number.
struct VoltageMultiplierSaveData : Orvel::SaveData::SaveData<VoltageMultiplierSaveData> {
    int Multiplier = 1;
    int DJSimulatorMultiplier = 1;

    // The stored number, clamped to the range of the slider.
    int GetMultiplier(bool isDJSimulator) const;
    void SaveMultiplier(bool isDJSimulator, int value);

    static const RecordTable<VoltageMultiplierSaveData>& Describe();
};
