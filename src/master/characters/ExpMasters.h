#pragma once

#include "master/MasterBase.h"

// The experience that a unit's level needs.
struct UnitExpMaster : MasterBase<int, UnitExpMaster> {
    int Level = 0;
    int TotalExp = 0;

    static std::optional<int> LevelToExp(int level);

    int PrimaryKey() const { return Level; }
    static const RecordTable<UnitExpMaster>& Describe();
};

// What a player's level needs and brings.
struct UserExpMaster : MasterBase<int, UserExpMaster> {
    int Level = 0;
    int TotalExp = 0;
    int RecoveryVoltage = 0;
    int MaxFriendCount = 0;
    int DeckSupportCardNum = 0;
    std::string AdjustEventToken; // reported on reaching the level; empty: nothing is
    std::string FirebaseEventName;

    static std::optional<int> LevelToExp(int level);
    // The stamina that all levels after `prevLevel` up to `currentLevel` give.
    static int GetRecoveryVoltage(int prevLevel, int currentLevel);

    int PrimaryKey() const { return Level; }
    static const RecordTable<UserExpMaster>& Describe();
};
