#pragma once

#include "engine/scene/Node.h"
#include "engine/tasks/Task.h"

// If the game was closed while the player was signing in on a web page, links or transfers the account with the result
// of this sign-in. Does nothing if there is no result, or if this device has not started the sign-in. Can be called
// before the login, but needs the connection to the server. Ends when `host` is destroyed.
Task<> ResumePendingSignInAsync(Ref<Node> host);
