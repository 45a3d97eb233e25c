#pragma once

#include "shared/api/Method.h"
#include "shared/services/EventRecords.h"

namespace Shared::Services {

// Calls for events of any type: one returns the player's progress, and the other returns the rankings.
struct IEventService {
    static constexpr Method<EventInfo(int eventId)> GetInfoAsync{"IEventService/GetInfoAsync"};
    static constexpr Method<OrderedMap<std::tuple<int, int>, EventRankingInfo>(int eventId)> GetRankingsAsync{
        "IEventService/GetRankingsAsync"};
};

using EventServiceClient = IEventService;

} // namespace Shared::Services
