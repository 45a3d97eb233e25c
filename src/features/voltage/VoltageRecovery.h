#pragma once

#include "engine/tasks/Task.h"
#include "features/voltage/VoltageRecoveryChoices.h"

struct VoltageRecoveryOutcome {
    VoltageRecoveryChoices Choice{};
    bool HasRecovered = false;
};

// Leads the player through the recovery of stamina: shows the popups, and calls the server. Screens call
// StatusHeaderModule::ShowVoltageRecoveryPopupAsync instead, which also updates the badges.
Task<VoltageRecoveryOutcome> RunVoltageRecoveryAsync(bool showRehearsalButton, bool isMultiLiveNow);
