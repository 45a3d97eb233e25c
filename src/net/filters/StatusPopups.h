#pragma once

#include "engine/net/RpcError.h"
#include "engine/tasks/Task.h"

enum class AfterFailure { PassOn, Retry, ReturnToTitle };

// Whether the pipeline tells the player of such a failure itself.
bool HasStatusPopup(const RpcError& error);

// Shows the popup that belongs to the status of a failed call, if it has one, and tells how to go on.
Task<AfterFailure> ShowStatusPopupAsync(const RpcError& error, const std::string& callPath);
