#pragma once

#include "master/MasterBase.h"
#include "shared/objects/Reward.h"

struct CharacterRankRewardMaster : MasterBase<int, CharacterRankRewardMaster> {
    int Id = 0;
    int CharacterId = 0; // 0: every character
    int CharacterRank = 0;
    RewardCategory Category{};
    int RewardId = 0;
    int Amount = 0;
    Date StartDate;
    Date EndDate;

    // The character's rewards that are within their term now.
    static std::vector<const CharacterRankRewardMaster*> OfCharacter(int characterId);

    using MasterBase::GetList;
    // Everything that the character's ranks bring, as pairs of rank and reward in ascending order. This includes the
    // episodes that a rank unlocks, which have no row in this table.
    static std::vector<std::pair<int, Shared::Objects::Reward>> GetList(int characterId);
    // The rewards for the ranks above `beforeRank`, up to the rank that the player has now.
    static std::vector<Shared::Objects::Reward> GetRankUpRewards(int characterId, int beforeRank);

    Shared::Objects::Reward ToReward() const { return {Category, RewardId, Amount}; }

    int PrimaryKey() const { return Id; }
    static const RecordTable<CharacterRankRewardMaster>& Describe();
};
