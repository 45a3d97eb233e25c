#pragma once

#include "master/MasterBase.h"

// The total experience with which a band reaches a level.
struct UnitExpMaster : MasterBase<int, UnitExpMaster> {
    int Level = 0;
    int TotalExp = 0;

    static std::optional<int> LevelToExp(int level);

    int PrimaryKey() const { return Level; }
    static const RecordTable<UnitExpMaster>& Describe();
};

// The total experience with which a player reaches a level, and what the level brings.
struct UserExpMaster : MasterBase<int, UserExpMaster> {
    int Level = 0;
    int TotalExp = 0;
    int RecoveryVoltage = 0;
    int MaxFriendCount = 0;
    int DeckSupportCardNum = 0;
    // Reported to the analytics when the player reaches the level. If AdjustEventToken is empty, nothing is reported.
    std::string AdjustEventToken;
    std::string FirebaseEventName;

    static std::optional<int> LevelToExp(int level);
    // The stamina that the player gets for all levels above `prevLevel`, up to `currentLevel`.
    static int GetRecoveryVoltage(int prevLevel, int currentLevel);

    int PrimaryKey() const { return Level; }
    static const RecordTable<UserExpMaster>& Describe();
};
