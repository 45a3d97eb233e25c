#pragma once

#include "framework/savedata/SaveData.h"

// Stores for which events the player has been shown the rules. Events that have ended are removed.
struct EventTipsSaveData : Orvel::SaveData::SaveData<EventTipsSaveData> {
    std::vector<int> DisplayedEventIds;

    bool IsDisplayed(int eventId) const;
    // Saves at once.
    void SetDisplayed(int eventId);

    static const RecordTable<EventTipsSaveData>& Describe();
};
