#pragma once

#include "engine/tasks/Task.h"
#include "shared/services/PresentRecords.h"

struct MileageHelper {
    // When the points of this month become the rank of the next.
    static Date GetUpdateDay();
    // A failure is told to the player, and then thrown.
    static Task<Shared::Services::MileageStatus> GetMileageStatusAsync();
    // Home tells by it, once, that what was spent has raised next month's rank. Done when that has been read.
    static Task<> CheckNextMonthAsync();
};
