#include "master/episodes/EpisodeMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<EpisodeMaster> episodeRegistration;

const RecordTable<EpisodeMaster>& EpisodeMaster::Describe()
{
    static const RecordTable<EpisodeMaster> table{
        "EpisodeMaster",
        {0, "Category", &EpisodeMaster::Category},
        {1, "Id", &EpisodeMaster::Id},
        {2, "ConditionsPrimaryKey", &EpisodeMaster::ConditionsPrimaryKey, "ConditionMaster"},
        {3, "Title", &EpisodeMaster::Title},
        {4, "Summary", &EpisodeMaster::Summary},
        {5, "RewardsPrimaryKey", &EpisodeMaster::RewardsPrimaryKey, "RewardMaster"},
        {6, "StartDate", &EpisodeMaster::StartDate},
        {7, "EndDate", &EpisodeMaster::EndDate},
        {8, "HasVoice", &EpisodeMaster::HasVoice},
    };
    return table;
}

std::vector<const ConditionMaster*> EpisodeMaster::Conditions() const
{
    return Follow<ConditionMaster>(ConditionsPrimaryKey);
}

std::vector<const RewardMaster*> EpisodeMaster::Rewards() const
{
    return Follow<RewardMaster>(RewardsPrimaryKey);
}
