#pragma once

#include "shared/objects/Reward.h"

struct ParameterLevelMaster;

// A milestone on a character's rank track.
struct CharactorRankDetailModel {
    int Rank = 0;
    int CharacterId = 0;
    const ParameterLevelMaster* ParameterMaster = nullptr; // the limit of training that it opens, if any
    std::vector<Shared::Objects::Reward> Rewards;

    // Those that the cards which are out can reach, the highest first.
    static std::vector<CharactorRankDetailModel> TrackOf(int characterId);
    // Of the lowest milestone that is not below the rank, or else of the highest.
    static int FocusIndex(const std::vector<CharactorRankDetailModel>& track, int rank);

    std::string EffectText() const;
};
