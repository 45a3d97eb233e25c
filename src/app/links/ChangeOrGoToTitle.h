#pragma once

#include "engine/tasks/Task.h"

// For a screen that has no button left, such as a live or a draw that is over: when the change to the next screen
// fails, the title follows.
Task<> ChangeOrGoToTitleAsync(Task<> change);

// Reports a failure of the change. True when the player is still where they were, and no other change has begun.
Task<bool> IsStuckAfterAsync(Task<> change);

// After something has failed: whether the screen stays. The failure may have been in a change of screen, or have sent
// the player to the title.
Task<bool> StaysAfterFailureAsync();
