#pragma once

#include "shared/api/Method.h"
#include "shared/services/EventData.h"
#include "shared/services/EventRecords.h"

namespace Shared::Services {

struct IEventRaidService {
    static constexpr Method<RaidActiveBossesResponse(int eventId)> GetActiveBossesAsync{
        "IEventRaidService/GetActiveBossesAsync"};
    static constexpr Method<std::vector<RaidBossInfo>(int eventId)> GetParticipatedBossesAsync{
        "IEventRaidService/GetParticipatedBossesAsync"};
    static constexpr Method<RaidRankingData(int bossId, int number)> GetRankingAsync{
        "IEventRaidService/GetRankingAsync"};
};

using EventRaidServiceClient = IEventRaidService;

} // namespace Shared::Services
