#pragma once

#include "engine/net/RpcError.h"
#include "shared/services/ApiStatusCode.h"

// The text that a popup shows for a failed call.
namespace StatusCodeMessageHelper {

std::string GetMessage(RpcStatus status);
std::string GetMessage(Shared::Services::ApiStatusCode code);
// Returns the text that the server has sent with the error, if that is meant for the player, as when the server's disk
// is full. Otherwise returns the text of the status.
std::string GetMessage(const RpcError& error);

} // namespace StatusCodeMessageHelper
