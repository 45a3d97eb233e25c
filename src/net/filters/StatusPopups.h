#pragma once

#include "engine/net/RpcError.h"
#include "engine/tasks/Task.h"

// What happens after a call has failed. NoPopup means that the status has no popup, because the caller knows better
// what it means. Throw means that the player was told, and that the caller gets the failure too.
enum class AfterFailure { NoPopup, Throw, Retry, ReturnToTitle };

// Whether this status sends the player to the title screen, because the game cannot go on with its session or its
// server.
bool LeadsToTitle(const RpcError& error);

// Shows the popup that belongs to the status of a failed call, if there is one, and returns how to go on.
Task<AfterFailure> ShowStatusPopupAsync(const RpcError& error, const std::string& callPath);
