#pragma once

#include "engine/tasks/Task.h"

// Waits for the change to the next screen, and loads the title screen if the change fails. For screens on which the
// player can do nothing more, such as a live or a draw that is over.
Task<> ChangeOrGoToTitleAsync(Task<> change);

// Waits for the change of screen, and reports its failure. Returns true if it has failed, and nothing else has taken
// the player to another screen meanwhile.
Task<bool> IsStuckAfterAsync(Task<> change);

// Call this when something has failed. Returns whether the player is still on the same screen once no change of screen
// is running any more: the failure itself may have led to the title screen.
Task<bool> StaysAfterFailureAsync();
