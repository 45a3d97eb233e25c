#pragma once

#include "engine/net/RpcError.h"
#include "engine/tasks/Task.h"

// Untold: the status has no popup, and its caller knows better what it means.
enum class AfterFailure { Untold, PassOn, Retry, ReturnToTitle };

// Whether the player is sent to the title, for the session or the server is gone.
bool LeadsToTitle(const RpcError& error);

// Shows the popup that belongs to the status of a failed call, if it has one, and tells how to go on.
Task<AfterFailure> ShowStatusPopupAsync(const RpcError& error, const std::string& callPath);
