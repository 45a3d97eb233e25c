#pragma once

#include "engine/tasks/Task.h"

// Waits until the next screen has opened, and opens the title screen if that fails. Use it when the player can do
// nothing more on the current screen, for example after a live or a draw.
Task<> ChangeOrGoToTitleAsync(Task<> change);

// Waits until the next screen has opened, and logs the error if that fails. Returns true if the player is still on the
// old screen afterwards.
Task<bool> IsStuckAfterAsync(Task<> change);

// Call this after an error. Some errors open the title screen. Waits until no screen is being opened any more, and
// returns whether the player is still on the same screen.
Task<bool> StaysAfterFailureAsync();
