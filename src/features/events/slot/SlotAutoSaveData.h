#pragma once

#include "framework/savedata/SaveData.h"

struct EventMaster;
struct SlotRewardMaster;

// What the machine has given while it played by itself. It is kept until the player has seen it, also when the program
// ends in between.
struct SlotAutoSaveData : Orvel::SaveData::SaveData<SlotAutoSaveData> {
    int EventId = 0;
    std::optional<Date> EventStart; // of its turn; older records do not tell it
    int Multiplier = 0;             // at the beginning of the run
    int StockBefore = 0;
    std::optional<int> StockLeft; // by the last play
    std::vector<int> RewardIds;   // of each play
    int ChanceCount = 0;          // the plays that have led to chance time

    int StockAmount() const;
    int UseAmount() const;
    std::vector<const SlotRewardMaster*> RewardMasters() const;

    // A record of another event, or of another turn of this one, is dropped unseen.
    static Task<> ShowResultAndResetAsync(const EventMaster* current);

    static const RecordTable<SlotAutoSaveData>& Describe();
};
