#include "live/start/VoltageMultiplierSaveData.h"

#include "core/RecordTable.h"
#include "shared/consts/Consts.h"

int VoltageMultiplierSaveData::GetMultiplier(bool isDJSimulator) const
{
    return std::clamp(isDJSimulator ? DJSimulatorMultiplier : Multiplier, 0,
                      Shared::Consts::LiveConsts::MaxMultiplierVoltageCount);
}

void VoltageMultiplierSaveData::SaveMultiplier(bool isDJSimulator, int value)
{
    (isDJSimulator ? DJSimulatorMultiplier : Multiplier) = value;
    Save();
}

const RecordTable<VoltageMultiplierSaveData>& VoltageMultiplierSaveData::Describe()
{
    static const RecordTable<VoltageMultiplierSaveData> table{
        "VoltageMultiplierSaveData",
        {"Multiplier", &VoltageMultiplierSaveData::Multiplier},
        {"DJSimulatorMultiplier", &VoltageMultiplierSaveData::DJSimulatorMultiplier},
    };
    return table;
}
