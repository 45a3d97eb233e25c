#pragma once

#include "shared/api/Method.h"
#include "shared/services/ActionLogType.h"

namespace Shared::Services {

// Calls that belong to no feature: web addresses, action logs, and a ping, whose reply tells the current revision of
// the resources.
struct ISystemService {
    static constexpr Method<std::string(std::string key)> GetRedirectUrlAsync{"ISystemService/GetRedirectUrlAsync"};
    static constexpr Method<void()> PingAsync{"ISystemService/PingAsync"};
    static constexpr Method<void(ActionLogType type, std::int64_t id)> SendActionLogAsync{
        "ISystemService/SendActionLogAsync"};
};

using SystemServiceClient = ISystemService;

} // namespace Shared::Services
