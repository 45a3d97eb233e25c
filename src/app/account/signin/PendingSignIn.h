#pragma once

#include "engine/scene/Node.h"
#include "engine/tasks/Task.h"

// Completes a sign-in that was interrupted because the game was closed while the player was signing in in the browser.
// Depending on what the player had started, links the account to the service, or moves the linked account to this
// device.
//
// Does nothing if no result has arrived, or if the result does not belong to a sign-in that this device has started.
// Can be called before the login, but needs the connection to the server. If `host` is destroyed before the sign-in is
// complete, the sign-in is given up.
Task<> ResumePendingSignInAsync(Ref<Node> host);
