#pragma once

#include "framework/savedata/SaveData.h"

// How much stamina the player has chosen to spend on each play: `Multiplier` is for lives, and `DJSimulatorMultiplier`
// for the DJ simulator. The rewards are multiplied by the same number.
struct VoltageMultiplierSaveData : Orvel::SaveData::SaveData<VoltageMultiplierSaveData> {
    int Multiplier = 1;
    int DJSimulatorMultiplier = 1;

    // The stored number, clamped to the range of the slider.
    int GetMultiplier(bool isDJSimulator) const;
    void SaveMultiplier(bool isDJSimulator, int value);

    static const RecordTable<VoltageMultiplierSaveData>& Describe();
};
