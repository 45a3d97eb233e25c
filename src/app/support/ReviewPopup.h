#pragma once

#include "engine/tasks/Task.h"
#include "framework/savedata/SaveData.h"

// Asks whether the player enjoys the game, after their first full combo. "Yes" leads to the store, "No" to a survey.
class ReviewPopup {
public:
    // Asks only once per installation. The task completes when the last popup has closed.
    static Task<> OpenAsync();
};

struct ReviewPopupSaveData : Orvel::SaveData::SaveData<ReviewPopupSaveData> {
    bool HasShowedBefore = false;

    static const RecordTable<ReviewPopupSaveData>& Describe();
};
