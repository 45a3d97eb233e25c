#pragma once

#include "engine/tasks/Task.h"
#include "framework/savedata/SaveData.h"

// After the first full combo, asks whether the player enjoys the game: yes leads to the store, no to a survey.
class ReviewPopup {
public:
    // Asks once on each installation, and is done when the last box has closed.
    static Task<> OpenAsync();
};

struct ReviewPopupSaveData : Orvel::SaveData::SaveData<ReviewPopupSaveData> {
    bool HasShowedBefore = false;

    static const RecordTable<ReviewPopupSaveData>& Describe();
};
