#pragma once

#include "engine/net/RpcError.h"
#include "shared/services/ApiStatusCode.h"

// The text that a popup shows for a failed call.
namespace StatusCodeMessageHelper {

std::string GetMessage(RpcStatus status);
std::string GetMessage(Shared::Services::ApiStatusCode code);

} // namespace StatusCodeMessageHelper
