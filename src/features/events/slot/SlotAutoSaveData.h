#pragma once

#include "framework/savedata/SaveData.h"

struct EventMaster;
struct SlotRewardMaster;

// Stores the results of an automatic run of the slot machine until the player has seen them, even if the program ends
// in between.
struct SlotAutoSaveData : Orvel::SaveData::SaveData<SlotAutoSaveData> {
    int EventId = 0;
    std::optional<Date> EventStart; // when the event's turn began; missing in older files
    int Multiplier = 0;             // the bet at the beginning of the run
    int StockBefore = 0;
    std::optional<int> StockLeft; // after the last play
    std::vector<int> RewardIds;   // one for each play
    int ChanceCount = 0;          // how many plays have started or prolonged chance time

    int StockAmount() const;
    int UseAmount() const;
    std::vector<const SlotRewardMaster*> RewardMasters() const;

    // Shows the stored results and then removes them. Results from another event, or from an earlier turn of this one,
    // are removed without being shown.
    static Task<> ShowResultAndResetAsync(const EventMaster* current);

    static const RecordTable<SlotAutoSaveData>& Describe();
};
