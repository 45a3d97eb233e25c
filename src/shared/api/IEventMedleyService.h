#pragma once

#include "shared/api/Method.h"
#include "shared/services/EventRecords.h"

namespace Shared::Services {

// The rankings of a medley event, one for each of its set lists.
struct IEventMedleyService {
    static constexpr Method<SetlistRankingData(int eventId)> GetSetlistRankingsAsync{
        "IEventMedleyService/GetSetlistRankingsAsync"};
};

using EventMedleyServiceClient = IEventMedleyService;

} // namespace Shared::Services
