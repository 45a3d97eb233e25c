#pragma once

#include "master/MasterBase.h"

// How far the cards of one rarity can grow.
struct RarityMaster : MasterBase<int, RarityMaster> {
    // The rarity "SP", which has no stars. The id of every other rarity is its number of stars.
    static constexpr int SpecialId = 7;

    int Id = 0;
    std::vector<int> MaxLevels; // the highest level without a limit break, after one limit break, and so on
    std::vector<float> MaxLevelParameterRates; // the share of MaxParameters that a card has at each of the MaxLevels
    std::vector<int> LimitBreakBonuses;        // the points that each limit break adds to every parameter
    int SealAmount = 0;                        // how many shells the player gets for receiving a card again
    std::vector<int> CardStackBonuses;         // the points that each stacking adds to the largest parameter

    bool HasOnlyUpgradedIllust() const { return Id == SpecialId; }
    // The id under which the gacha tables list the cards of this rarity. SP cards are listed among the cards with four
    // stars.
    int GachaTableId() const { return Id == SpecialId ? 4 : Id; }
    std::string Text() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<RarityMaster>& Describe();
};

// The attribute of a card. Bonuses and items may be for the cards of one attribute.
struct AttributeMaster : MasterBase<int, AttributeMaster> {
    int Id = 0;
    std::string Name;

    int PrimaryKey() const { return Id; }
    static const RecordTable<AttributeMaster>& Describe();
};
