#pragma once

#include "engine/tasks/Task.h"

// Waits for `change`, which must open another screen. If it fails and the player is still on the old screen, opens the
// title screen. Use it when the player can do nothing more on the old screen, for example after a live or a draw.
Task<> ChangeOrGoToTitleAsync(Task<> change);

// Waits for `change`, which must open another screen. If it fails, logs the error, and returns whether the player is
// still on the old screen. Returns false if it succeeds.
Task<bool> IsStuckAfterAsync(Task<> change);

// Returns whether the player is still on the same screen after an error. Some errors open the title screen, so this
// function first waits until no screen is being opened.
Task<bool> StaysAfterFailureAsync();
