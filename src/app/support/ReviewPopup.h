#pragma once

#include "engine/tasks/Task.h"
#include "framework/savedata/SaveData.h"

// After the player's first full combo, asks whether they enjoy the game. After "Yes", offers to open the store, and
// after "No", a survey.
class ReviewPopup {
public:
    // Asks only once per installation. The task ends when all popups have been closed.
    static Task<> OpenAsync();
};

struct ReviewPopupSaveData : Orvel::SaveData::SaveData<ReviewPopupSaveData> {
    bool HasShowedBefore = false;

    static const RecordTable<ReviewPopupSaveData>& Describe();
};
