#pragma once

#include "engine/scene/Node.h"
#include "engine/tasks/Task.h"

// Finishes a link or transfer whose result has started the program anew; does nothing when there is none that this
// device has asked for. It needs the server but no login, and ends with `host`.
Task<> ResumePendingSignInAsync(Ref<Node> host);
