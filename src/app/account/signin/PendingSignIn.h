#pragma once

#include "engine/scene/Node.h"
#include "engine/tasks/Task.h"

// Finishes a sign-in during which the game was closed. The player was in the browser at that time, and the sign-in page
// has started the game again with the result. Does nothing if there is no result, or if this device has not asked for
// it. Can be called before the login, but needs the connection to the server. Ends when `host` is destroyed.
Task<> ResumePendingSignInAsync(Ref<Node> host);
