#pragma once

#include "shared/api/Method.h"
#include "shared/services/LoginRecords.h"

namespace Shared::Services {

// The first call of every start: where the game server and the resources are.
struct IInitService {
    // After a return to the title, a revision in this reply would be fetched from the address known before it.
    static constexpr Method<InitializeResponse(DeviceRequest request)> InitializeAsync{"IInitService/InitializeAsync",
                                                                                       SkipRevision};
};

using InitServiceClient = IInitService;

} // namespace Shared::Services
