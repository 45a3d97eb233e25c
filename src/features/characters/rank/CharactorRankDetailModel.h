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
    // Returns the index of the milestone that the player reaches next, or has just reached with this rank. When the
    // rank is above all milestones, it is the index of the highest one.
    static int FocusIndex(const std::vector<CharactorRankDetailModel>& track, int rank);

    std::string EffectText() const;
};
