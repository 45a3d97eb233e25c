#pragma once

#include "shared/api/Method.h"
#include "shared/services/EventRecords.h"

namespace Shared::Services {

// The call for medley events. Returns the player's places in the rankings of the event's set lists. Each set list has a
// ranking of its own.
struct IEventMedleyService {
    static constexpr Method<SetlistRankingData(int eventId)> GetSetlistRankingsAsync{
        "IEventMedleyService/GetSetlistRankingsAsync"};
};

using EventMedleyServiceClient = IEventMedleyService;

} // namespace Shared::Services
