#include "master/cards/ParameterMasters.h"

#include "core/Format.h"
#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<ParameterLevelMaster> parameterLevelRegistration;
static const MasterRegistration<ParameterBonusMaster> parameterBonusRegistration;

const RecordTable<ParameterLevelMaster>& ParameterLevelMaster::Describe()
{
    static const RecordTable<ParameterLevelMaster> table{
        "ParameterLevelMaster",
        {0, "Level", &ParameterLevelMaster::Level},
        {1, "NeedsCharacterRank", &ParameterLevelMaster::NeedsCharacterRank},
        {2, "EffectValue", &ParameterLevelMaster::EffectValue},
        {3, "TotalExp", &ParameterLevelMaster::TotalExp},
    };
    return table;
}

const RecordTable<ParameterBonusMaster>& ParameterBonusMaster::Describe()
{
    static const RecordTable<ParameterBonusMaster> table{
        "ParameterBonusMaster",
        {0, "Id", &ParameterBonusMaster::Id},
        {1, "TargetId", &ParameterBonusMaster::TargetId},
        {2, "Value", &ParameterBonusMaster::Value},
    };
    return table;
}

std::optional<int> ParameterLevelMaster::LevelToExp(int level)
{
    const ParameterLevelMaster* row = GetOrDefault(level);
    return row ? std::optional(row->TotalExp) : std::nullopt;
}

std::string ParameterLevelMaster::EffectValueText() const
{
    return Format("+{0:F1}%", EffectValue);
}

void ParameterBonusMaster::AddBonus(CardParameters& result) const
{
    if (TargetId >= 1) {
        result.at(TargetId - 1) += Value;
        return;
    }
    for (int& percent : result)
        percent += Value;
}
