#pragma once

#include "shared/api/Method.h"
#include "shared/services/EventRecords.h"

namespace Shared::Services {

// Returns the player's places in the rankings of a medley event. Each set list has its own ranking.
struct IEventMedleyService {
    static constexpr Method<SetlistRankingData(int eventId)> GetSetlistRankingsAsync{
        "IEventMedleyService/GetSetlistRankingsAsync"};
};

using EventMedleyServiceClient = IEventMedleyService;

} // namespace Shared::Services
