#pragma once

#include "shared/api/Method.h"
#include "shared/services/LiveRecords.h"
#include "shared/services/ProgressRecords.h"

namespace Shared::Services {

// Starts and finishes the lives on quest maps, and returns how far the player is on each map.
struct IQuestService {
    static constexpr Method<std::vector<QuestMapStatus>()> GetStatusAsync{"IQuestService/GetStatusAsync"};
    static constexpr Method<OrderedMap<int, int>(int mapId)> RecoveryAsync{"IQuestService/RecoveryAsync"};
    static constexpr Method<std::int64_t(int blockId, bool afterRecovery)> StartAsync2{"IQuestService/StartAsync2",
                                                                                       UseRequestToken};
    static constexpr Method<LiveResult(LiveFinishRequest request)> FinishAsync{"IQuestService/FinishAsync",
                                                                               UseRequestToken};
};

using QuestServiceClient = IQuestService;

} // namespace Shared::Services
