#pragma once

#include "shared/api/Method.h"
#include "shared/services/EventRecords.h"

namespace Shared::Services {

// The calls that events of all types have in common.
struct IEventService {
    static constexpr Method<EventInfo(int eventId)> GetInfoAsync{"IEventService/GetInfoAsync"};
    static constexpr Method<OrderedMap<std::tuple<int, int>, EventRankingInfo>(int eventId)> GetRankingsAsync{
        "IEventService/GetRankingsAsync"};
};

using EventServiceClient = IEventService;

} // namespace Shared::Services
