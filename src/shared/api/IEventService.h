#pragma once

#include "shared/api/Method.h"
#include "shared/services/EventRecords.h"

namespace Shared::Services {

// What all kinds of events have: the player's progress, and rankings.
struct IEventService {
    static constexpr Method<EventInfo(int eventId)> GetInfoAsync{"IEventService/GetInfoAsync"};
    static constexpr Method<OrderedMap<std::tuple<int, int>, EventRankingInfo>(int eventId)> GetRankingsAsync{
        "IEventService/GetRankingsAsync"};
};

using EventServiceClient = IEventService;

} // namespace Shared::Services
