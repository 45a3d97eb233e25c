#pragma once

#include "master/MasterBase.h"
#include "shared/objects/Reward.h"

// A reward for reaching a rank with a character.
struct CharacterRankRewardMaster : MasterBase<int, CharacterRankRewardMaster> {
    int Id = 0;
    int CharacterId = 0; // 0: any
    int CharacterRank = 0;
    RewardCategory Category{};
    int RewardId = 0;
    int Amount = 0;
    Date StartDate;
    Date EndDate;

    int PrimaryKey() const { return Id; }
    static const RecordTable<CharacterRankRewardMaster>& Describe();
};
