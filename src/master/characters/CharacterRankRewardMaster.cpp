#include "master/characters/CharacterRankRewardMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<CharacterRankRewardMaster> characterRankRewardRegistration;

const RecordTable<CharacterRankRewardMaster>& CharacterRankRewardMaster::Describe()
{
    static const RecordTable<CharacterRankRewardMaster> table{
        "CharacterRankRewardMaster",
        {0, "Id", &CharacterRankRewardMaster::Id},
        {1, "CharacterId", &CharacterRankRewardMaster::CharacterId},
        {2, "CharacterRank", &CharacterRankRewardMaster::CharacterRank},
        {3, "Category", &CharacterRankRewardMaster::Category},
        {4, "RewardId", &CharacterRankRewardMaster::RewardId},
        {5, "Amount", &CharacterRankRewardMaster::Amount},
        {6, "StartDate", &CharacterRankRewardMaster::StartDate},
        {7, "EndDate", &CharacterRankRewardMaster::EndDate},
    };
    return table;
}
