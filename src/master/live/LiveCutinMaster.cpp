#include "master/live/LiveCutinMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<LiveCutinMaster> liveCutinRegistration;
static const MasterRegistration<LiveResultEpisodeMaster> liveResultEpisodeRegistration;

const RecordTable<LiveCutinMaster>& LiveCutinMaster::Describe()
{
    static const RecordTable<LiveCutinMaster> table{
        "LiveCutinMaster",
        {0, "Id", &LiveCutinMaster::Id},
        {1, "CharacterId1", &LiveCutinMaster::CharacterId1},
        {2, "Motion1", &LiveCutinMaster::Motion1},
        {3, "CharacterId2", &LiveCutinMaster::CharacterId2},
        {4, "Motion2", &LiveCutinMaster::Motion2},
        {5, "CharacterId3", &LiveCutinMaster::CharacterId3},
        {6, "Motion3", &LiveCutinMaster::Motion3},
        {7, "ConditionsPrimaryKey", &LiveCutinMaster::ConditionsPrimaryKey, "ConditionMaster"},
        {8, "StartDate", &LiveCutinMaster::StartDate},
        {9, "EndDate", &LiveCutinMaster::EndDate},
    };
    return table;
}

std::vector<const ConditionMaster*> LiveCutinMaster::Conditions() const
{
    return Follow<ConditionMaster>(ConditionsPrimaryKey);
}

const RecordTable<LiveResultEpisodeMaster>& LiveResultEpisodeMaster::Describe()
{
    static const RecordTable<LiveResultEpisodeMaster> table{
        "LiveResultEpisodeMaster",
        {0, "Id", &LiveResultEpisodeMaster::Id},
        {1, "CharactersPrimaryKey", &LiveResultEpisodeMaster::CharactersPrimaryKey, "CharacterMaster"},
    };
    return table;
}

std::vector<const CharacterMaster*> LiveResultEpisodeMaster::Characters() const
{
    return Follow<CharacterMaster>(CharactersPrimaryKey);
}
