#pragma once

#include "engine/net/RpcError.h"
#include "shared/services/ApiStatusCode.h"

// The text that a popup shows for a failed call.
namespace StatusCodeMessageHelper {

std::string GetMessage(RpcStatus status);
std::string GetMessage(Shared::Services::ApiStatusCode code);
// For a few errors, such as a full disk, the server sends a text that is meant for the player. Returns that text, or
// otherwise the text of the status code.
std::string GetMessage(const RpcError& error);

} // namespace StatusCodeMessageHelper
