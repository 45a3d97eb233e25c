#pragma once

#include "engine/tasks/Task.h"
#include "shared/services/PresentRecords.h"

struct MileageHelper {
    // Returns the date on which the next month begins. The player's rank for that month depends on the points that they
    // have collected until then.
    static Date GetUpdateDay();
    // If the call fails, this tells the player why, and then throws.
    static Task<Shared::Services::MileageStatus> GetMileageStatusAsync();
    // Called by the home screen. If the diamonds that the player has spent raise their rank for next month, shows a
    // popup about this, but only once. Completes when the popup has closed.
    static Task<> CheckNextMonthAsync();
};
