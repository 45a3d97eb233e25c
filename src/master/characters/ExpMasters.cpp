#include "master/characters/ExpMasters.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<UnitExpMaster> unitExpRegistration;
static const MasterRegistration<UserExpMaster> userExpRegistration;

const RecordTable<UnitExpMaster>& UnitExpMaster::Describe()
{
    static const RecordTable<UnitExpMaster> table{
        "UnitExpMaster",
        {0, "Level", &UnitExpMaster::Level},
        {1, "TotalExp", &UnitExpMaster::TotalExp},
    };
    return table;
}

const RecordTable<UserExpMaster>& UserExpMaster::Describe()
{
    static const RecordTable<UserExpMaster> table{
        "UserExpMaster",
        {0, "Level", &UserExpMaster::Level},
        {1, "TotalExp", &UserExpMaster::TotalExp},
        {2, "RecoveryVoltage", &UserExpMaster::RecoveryVoltage},
        {3, "MaxFriendCount", &UserExpMaster::MaxFriendCount},
        {4, "DeckSupportCardNum", &UserExpMaster::DeckSupportCardNum},
        {5, "AdjustEventToken", &UserExpMaster::AdjustEventToken},
        {6, "FirebaseEventName", &UserExpMaster::FirebaseEventName},
    };
    return table;
}

std::optional<int> UnitExpMaster::LevelToExp(int level)
{
    const UnitExpMaster* row = GetOrDefault(level);
    return row ? std::optional(row->TotalExp) : std::nullopt;
}

std::optional<int> UserExpMaster::LevelToExp(int level)
{
    const UserExpMaster* row = GetOrDefault(level);
    return row ? std::optional(row->TotalExp) : std::nullopt;
}

int UserExpMaster::GetRecoveryVoltage(int prevLevel, int currentLevel)
{
    int voltage = 0;
    for (const UserExpMaster* row : GetList()) {
        if (prevLevel < row->Level && row->Level <= currentLevel)
            voltage += row->RecoveryVoltage;
    }
    return voltage;
}
