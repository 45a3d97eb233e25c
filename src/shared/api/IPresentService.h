#pragma once

#include "shared/api/Method.h"
#include "shared/services/PresentRecords.h"

namespace Shared::Services {

struct IPresentService {
    static constexpr Method<PresentResponse()> GetAllPresentsAsync{"IPresentService/GetAllPresentsAsync"};
    static constexpr Method<PresentResponse(std::vector<std::int64_t> presentIds)> ClaimAsync{
        "IPresentService/ClaimAsync"};
};

using PresentServiceClient = IPresentService;

} // namespace Shared::Services
