#pragma once

#include "shared/objects/Reward.h"

struct ParameterLevelMaster;

// A milestone of a character's rank, with what the player gets when the character reaches it.
struct CharactorRankDetailModel {
    int Rank = 0;
    int CharacterId = 0;
    const ParameterLevelMaster* ParameterMaster = nullptr; // the training limit that this rank unlocks; may be null
    std::vector<Shared::Objects::Reward> Rewards;

    // Returns the milestones that can be reached with the cards that are released now, the highest first.
    static std::vector<CharactorRankDetailModel> TrackOf(int characterId);
    // Returns the index of the lowest milestone that is not below `rank`. If all milestones are below `rank`, returns
    // the index of the highest one.
    static int FocusIndex(const std::vector<CharactorRankDetailModel>& track, int rank);

    std::string EffectText() const;
};
