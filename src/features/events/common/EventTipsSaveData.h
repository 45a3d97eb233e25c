#pragma once

#include "framework/savedata/SaveData.h"

// The events whose rules the player has been shown. It remembers only those that still run.
struct EventTipsSaveData : Orvel::SaveData::SaveData<EventTipsSaveData> {
    std::vector<int> DisplayedEventIds;

    bool IsDisplayed(int eventId) const;
    // Saves.
    void SetDisplayed(int eventId);

    static const RecordTable<EventTipsSaveData>& Describe();
};
