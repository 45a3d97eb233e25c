#pragma once

#include "master/MasterBase.h"
#include "shared/services/EventTrump.h"

// A group of characters who bring extra coins when a new card completes the group in the hand.
struct PokerCharacterHandMaster : MasterBase<int, PokerCharacterHandMaster> {
    int Id = 0;
    std::string Name;
    int CoinAmount = 0;
    std::vector<int> CharacterIds;

    int PrimaryKey() const { return Id; }
    static const RecordTable<PokerCharacterHandMaster>& Describe();
};

// The factor by which a category of poker hands multiplies the stake.
struct PokerCoinMultiplierMaster : MasterBase<PokerHandCategory, PokerCoinMultiplierMaster> {
    PokerHandCategory Hand{};
    float Multiplier = 0;

    PokerHandCategory PrimaryKey() const { return Hand; }
    static const RecordTable<PokerCoinMultiplierMaster>& Describe();
};

// Which character a playing card shows.
struct TrumpMaster : MasterBase<std::tuple<TrumpSuit, int>, TrumpMaster> {
    TrumpSuit Suit{};
    int Id = 0;      // the number on the playing card; 1 is the ace
    int ImageId = 0; // the id of the CardMaster whose character is shown
    int Pose = 0;    // the pose of the character, as a Card::SDPose

    std::tuple<TrumpSuit, int> PrimaryKey() const { return {Suit, Id}; }
    static const RecordTable<TrumpMaster>& Describe();
};
