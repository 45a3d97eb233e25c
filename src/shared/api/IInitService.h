#pragma once

#include "shared/api/Method.h"
#include "shared/services/LoginRecords.h"

namespace Shared::Services {

// The first call that the client makes after each start. The reply tells where the game server and the resources are.
struct IInitService {
    // When the player returns to the title, this call is made again, and its reply may change the address of the
    // resources. A download that the reply's header started would still use the former address.
    static constexpr Method<InitializeResponse(DeviceRequest request)> InitializeAsync{"IInitService/InitializeAsync",
                                                                                       SkipRevision};
};

using InitServiceClient = IInitService;

} // namespace Shared::Services
