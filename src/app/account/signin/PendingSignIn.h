#pragma once

#include "engine/scene/Node.h"
#include "engine/tasks/Task.h"

// If the game is ended while the player signs in in the browser, the sign-in page starts it again with the result. This
// function then finishes the linking or transfer. It does nothing when there is no result, or when this device has not
// asked for it. It needs the server, but no login, and ends when `host` is destroyed.
Task<> ResumePendingSignInAsync(Ref<Node> host);
