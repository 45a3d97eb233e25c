#pragma once

#include "shared/api/Method.h"
#include "shared/services/EventRecords.h"

namespace Shared::Services {

struct IEventSlotService {
    static constexpr Method<SlotResult(int eventId, int drawMultiplier)> PlaySlotAsync{
        "IEventSlotService/PlaySlotAsync"};
};

using EventSlotServiceClient = IEventSlotService;

} // namespace Shared::Services
