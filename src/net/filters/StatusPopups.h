#pragma once

#include "engine/net/RpcError.h"
#include "engine/tasks/Task.h"

// How to go on after a failed call. NoPopup and Throw both pass the failure on to the caller. After Throw, the player
// has already seen a popup. After NoPopup, the player has not, because the caller can explain the failure better.
enum class AfterFailure { NoPopup, Throw, Retry, ReturnToTitle };

// Whether a call that fails for good with this status sends the player to the title screen, because the game cannot go
// on with its session or its server.
bool LeadsToTitle(const RpcError& error);

// Shows the popup that belongs to the status of a failed call, if there is one, and returns how to go on.
Task<AfterFailure> ShowStatusPopupAsync(const RpcError& error, const std::string& callPath);
