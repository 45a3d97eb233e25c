#pragma once

#include "shared/api/Method.h"

namespace Shared::Services {

// Calls for trying things out. Only a server that runs for developers accepts them.
struct IDebugService {
    static constexpr Method<void(std::string deviceToken)> ReleaseBanAsync{"IDebugService/ReleaseBanAsync"};
    static constexpr Method<void(Date datetime)> UpdateTimeShiftAsync{"IDebugService/UpdateTimeShiftAsync"};
};

using DebugServiceClient = IDebugService;

} // namespace Shared::Services
