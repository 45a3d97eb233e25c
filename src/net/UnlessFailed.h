#pragma once

#include "engine/tasks/Task.h"

// False when the server has refused, for whatever reason, and the player has read why. What is no answer of the server
// is thrown again.
//
//     if (!co_await UnlessFailed(service.SendLikeAsync(userId)))
//         co_return;
Task<bool> UnlessFailed(Task<> call);
