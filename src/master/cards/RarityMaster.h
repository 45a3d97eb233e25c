#pragma once

#include "master/MasterBase.h"

// How far the cards of one rarity grow.
struct RarityMaster : MasterBase<int, RarityMaster> {
    // "SP", which has no stars. Every other id is a number of stars.
    static constexpr int SpecialId = 7;

    int Id = 0;
    std::vector<int> MaxLevels;                // by the number of limit breaks
    std::vector<float> MaxLevelParameterRates; // the share of its parameters that a card has at each of these levels
    std::vector<int> LimitBreakBonuses;        // what each limit break adds to every parameter
    int SealAmount = 0;                        // shells for drawing a card again
    std::vector<int> CardStackBonuses;         // what each stack adds to the largest parameter

    bool HasOnlyUpgradedIllust() const { return Id == SpecialId; }
    // The rarity under which draw tables list its cards.
    int GachaTableId() const { return Id == SpecialId ? 4 : Id; }
    std::string Text() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<RarityMaster>& Describe();
};

// A kind of card.
struct AttributeMaster : MasterBase<int, AttributeMaster> {
    int Id = 0;
    std::string Name;

    int PrimaryKey() const { return Id; }
    static const RecordTable<AttributeMaster>& Describe();
};
