#pragma once

#include "master/MasterBase.h"
#include "shared/services/EventTrump.h"

// Characters whose cards pay extra when they meet in a hand.
struct PokerCharacterHandMaster : MasterBase<int, PokerCharacterHandMaster> {
    int Id = 0;
    std::string Name;
    int CoinAmount = 0;
    std::vector<int> CharacterIds;

    int PrimaryKey() const { return Id; }
    static const RecordTable<PokerCharacterHandMaster>& Describe();
};

// What a hand pays.
struct PokerCoinMultiplierMaster : MasterBase<PokerHandCategory, PokerCoinMultiplierMaster> {
    PokerHandCategory Hand{};
    float Multiplier = 0;

    PokerHandCategory PrimaryKey() const { return Hand; }
    static const RecordTable<PokerCoinMultiplierMaster>& Describe();
};

// Who is shown on a playing card.
struct TrumpMaster : MasterBase<std::tuple<TrumpSuit, int>, TrumpMaster> {
    TrumpSuit Suit{};
    int Id = 0;      // its number; 1 is the ace
    int ImageId = 0; // a card id
    int Pose = 0;    // a Card::SDPose

    std::tuple<TrumpSuit, int> PrimaryKey() const { return {Suit, Id}; }
    static const RecordTable<TrumpMaster>& Describe();
};
