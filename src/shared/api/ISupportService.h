#pragma once

#include "shared/api/Method.h"
#include "shared/objects/Information.h"

namespace Shared::Services {

struct ISupportService {
    static constexpr Method<SupportData()> GetSupportDataAsync{"ISupportService/GetSupportDataAsync"};
    static constexpr Method<void(int id)> CountFAQAccessAsync{"ISupportService/CountFAQAccessAsync"};
};

using SupportServiceClient = ISupportService;

} // namespace Shared::Services
