#pragma once

#include "engine/net/RpcError.h"
#include "shared/services/ApiStatusCode.h"

// The text that a popup shows for a failed call.
namespace StatusCodeMessageHelper {

std::string GetMessage(RpcStatus status);
std::string GetMessage(Shared::Services::ApiStatusCode code);
// In the server's own words where it has sent any for the player, as it does about a full disk.
std::string GetMessage(const RpcError& error);

} // namespace StatusCodeMessageHelper
