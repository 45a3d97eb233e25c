#include "master/cards/SkillMaster.h"

#include "core/Numbers.h"
#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<SkillMaster> skillRegistration;
static const MasterRegistration<SkillExpMaster> skillExpRegistration;
static const MasterRegistration<PassiveSkillMaster> passiveSkillRegistration;
static const MasterRegistration<PassiveSkillDescriptionMaster> passiveSkillDescriptionRegistration;

const EnumTable& DescribeEnum(SkillType)
{
    using enum SkillType;
    static const EnumTable table{
        {ScoreUp, "ScoreUp", "Score UP"},
        {ComboSupport, "ComboSupport", "合作支援"},
        {Recovery, "Recovery", "回復活力"},
        {PerfectScoreUp, "PerfectScoreUp", "Perfect\nScore UP"},
    };
    return table;
}

const RecordTable<SkillMaster>& SkillMaster::Describe()
{
    static const RecordTable<SkillMaster> table{
        "SkillMaster",
        {0, "Id", &SkillMaster::Id},
        {1, "MinRecoveryValue", &SkillMaster::MinRecoveryValue},
        {2, "MaxRecoveryValue", &SkillMaster::MaxRecoveryValue},
        {3, "ComboSupportCount", &SkillMaster::ComboSupportCount},
        {4, "ScoreUpRate", &SkillMaster::ScoreUpRate},
        {5, "MinSeconds", &SkillMaster::MinSeconds},
        {6, "MaxSeconds", &SkillMaster::MaxSeconds},
        {7, "PerfectScoreUpRate", &SkillMaster::PerfectScoreUpRate},
    };
    return table;
}

const RecordTable<SkillExpMaster>& SkillExpMaster::Describe()
{
    static const RecordTable<SkillExpMaster> table{
        "SkillExpMaster",
        {0, "Level", &SkillExpMaster::Level},
        {1, "RarityId", &SkillExpMaster::RarityId},
        {2, "TotalExp", &SkillExpMaster::TotalExp},
    };
    return table;
}

const EnumTable& DescribeEnum(PassiveSkillType)
{
    using enum PassiveSkillType;
    static const EnumTable table{
        {None, "None", "無"},
        {FeverBonus, "FeverBonus", "ZESTRO獎勵"},
        {FeverSupport, "FeverSupport", "ZESTRO支援"},
        {ScoreUpWithDamage, "ScoreUpWithDamage", "Life Boost"},
        {AutoScoreUp, "AutoScoreUp", "AUTO支援"},
    };
    return table;
}

const RecordTable<PassiveSkillMaster>& PassiveSkillMaster::Describe()
{
    static const RecordTable<PassiveSkillMaster> table{
        "PassiveSkillMaster",
        {0, "Id", &PassiveSkillMaster::Id},
        {1, "Type", &PassiveSkillMaster::Type},
        {2, "MinValue", &PassiveSkillMaster::MinValue},
        {3, "MaxValue", &PassiveSkillMaster::MaxValue},
        {4, "SubValue", &PassiveSkillMaster::SubValue},
    };
    return table;
}

const RecordTable<PassiveSkillDescriptionMaster>& PassiveSkillDescriptionMaster::Describe()
{
    static const RecordTable<PassiveSkillDescriptionMaster> table{
        "PassiveSkillDescriptionMaster",
        {0, "Type", &PassiveSkillDescriptionMaster::Type},
        {1, "Description", &PassiveSkillDescriptionMaster::Description},
    };
    return table;
}

static float ValueAtLevel(float first, float last, int skillLevel, int maxSkillLevel)
{
    if (maxSkillLevel <= 1)
        return last;
    return Lerp(first, last, static_cast<float>(skillLevel - 1) / static_cast<float>(maxSkillLevel - 1));
}

bool SkillMaster::ContainsType(SkillType type) const
{
    switch (type) {
    case SkillType::ScoreUp:
        return ScoreUpRate > 0;
    case SkillType::ComboSupport:
        return ComboSupportCount > 0;
    case SkillType::Recovery:
        return MaxRecoveryValue > 0;
    case SkillType::PerfectScoreUp:
        return PerfectScoreUpRate > 0;
    }
    return false;
}

int SkillMaster::GetRecoveryValue(int skillLevel, int maxSkillLevel) const
{
    return Truncate(ValueAtLevel(static_cast<float>(MinRecoveryValue), static_cast<float>(MaxRecoveryValue), skillLevel,
                                 maxSkillLevel));
}

float SkillMaster::GetSeconds(int skillLevel, int maxSkillLevel) const
{
    return ValueAtLevel(MinSeconds, MaxSeconds, skillLevel, maxSkillLevel);
}
