#pragma once

#include "shared/api/Method.h"
#include "shared/objects/MissionTypes.h"
#include "shared/services/MissionRecords.h"

namespace Shared::Services {

struct IMissionService {
    static constexpr Method<MissionStatusResponse()> GetMissionStatusAsync{"IMissionService/GetMissionStatusAsync"};
    static constexpr Method<MissionReceiveResponse(MissionCategory category)> ReceiveRewardAndGetMissionDetailsAsync{
        "IMissionService/ReceiveRewardAndGetMissionDetailsAsync"};
    static constexpr Method<AchievementReceiveResponse()> ReceiveRewardAndGetAchievementsAsync{
        "IMissionService/ReceiveRewardAndGetAchievementsAsync"};
    static constexpr Method<void(std::vector<MissionTarget> targets)> ProcessMissionAsync{
        "IMissionService/ProcessMissionAsync"};
};

using MissionServiceClient = IMissionService;

} // namespace Shared::Services
