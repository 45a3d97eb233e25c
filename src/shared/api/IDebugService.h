#pragma once

#include "shared/api/Method.h"

namespace Shared::Services {

// Calls for testing the game, such as setting the server's date. Only a server that runs for developers accepts them.
struct IDebugService {
    static constexpr Method<void(std::string deviceToken)> ReleaseBanAsync{"IDebugService/ReleaseBanAsync"};
    static constexpr Method<void(Date datetime)> UpdateTimeShiftAsync{"IDebugService/UpdateTimeShiftAsync"};
};

using DebugServiceClient = IDebugService;

} // namespace Shared::Services
