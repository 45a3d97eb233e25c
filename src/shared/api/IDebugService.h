#pragma once

#include "shared/api/Method.h"

namespace Shared::Services {

// Answers only on a server for developers.
struct IDebugService {
    static constexpr Method<void(std::string deviceToken)> ReleaseBanAsync{"IDebugService/ReleaseBanAsync"};
    static constexpr Method<void(Date datetime)> UpdateTimeShiftAsync{"IDebugService/UpdateTimeShiftAsync"};
};

using DebugServiceClient = IDebugService;

} // namespace Shared::Services
