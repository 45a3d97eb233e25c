#pragma once

#include "engine/tasks/Task.h"
#include "shared/services/PresentRecords.h"

struct MileageHelper {
    // Returns the date on which the next month begins. The player's rank for that month depends on the points that they
    // have collected until then.
    static Date GetUpdateDay();
    // If the server refuses the call, this tells the player why, and then throws.
    static Task<Shared::Services::MileageStatus> GetMileageStatusAsync();
    // Called by the home screen. Shows a popup if the player has spent diamonds since the last check, and this has
    // raised their rank for next month. Completes when the popup has closed.
    static Task<> CheckNextMonthAsync();
};
