#pragma once

#include "shared/api/Method.h"
#include "shared/services/EventRecords.h"

namespace Shared::Services {

// The set lists of a medley event.
struct IEventMedleyService {
    static constexpr Method<SetlistRankingData(int eventId)> GetSetlistRankingsAsync{
        "IEventMedleyService/GetSetlistRankingsAsync"};
};

using EventMedleyServiceClient = IEventMedleyService;

} // namespace Shared::Services
