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

    // Those of the character that are in their term.
    static std::vector<const CharacterRankRewardMaster*> OfCharacter(int characterId);

    using MasterBase::GetList;
    // The character's whole track as ranks and rewards, in ascending order. Episodes that a rank unlocks are on it too.
    static std::vector<std::pair<int, Shared::Objects::Reward>> GetList(int characterId);
    // What the player has earned on it since having had that rank.
    static std::vector<Shared::Objects::Reward> GetRankUpRewards(int characterId, int beforeRank);

    Shared::Objects::Reward ToReward() const { return {Category, RewardId, Amount}; }

    int PrimaryKey() const { return Id; }
    static const RecordTable<CharacterRankRewardMaster>& Describe();
};
