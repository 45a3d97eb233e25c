#pragma once

#include "engine/tasks/Task.h"
#include "features/voltage/VoltageRecoveryChoices.h"

struct VoltageRecoveryOutcome {
    VoltageRecoveryChoices Choice{};
    bool HasRecovered = false;
};

// The dialogs of a recovery of stamina, and its calls. Screens begin it through
// StatusHeaderModule::ShowVoltageRecoveryPopupAsync, which also keeps the badges right.
Task<VoltageRecoveryOutcome> RunVoltageRecoveryAsync(bool showRehearsalButton, bool isMultiLiveNow);
