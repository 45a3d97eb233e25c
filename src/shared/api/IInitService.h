#pragma once

#include "shared/api/Method.h"
#include "shared/services/LoginRecords.h"

namespace Shared::Services {

// The first call that the client makes after each start. The reply tells where the game server and the resources are.
struct IInitService {
    // The reply can contain a new address of the resources. A download that begins because of the revision in the
    // reply's header would still use the old address. SkipRevision prevents such a download.
    static constexpr Method<InitializeResponse(DeviceRequest request)> InitializeAsync{"IInitService/InitializeAsync",
                                                                                       SkipRevision};
};

using InitServiceClient = IInitService;

} // namespace Shared::Services
