#pragma once

#include "shared/api/Method.h"
#include "shared/objects/UserProfile.h"
#include "shared/services/LiveRecords.h"

namespace Shared::Services {

struct ILiveService {
    static constexpr Method<LiveStartResponse(LiveStartRequest request)> StartSoloLiveAsync{
        "ILiveService/StartSoloLiveAsync", UseRequestToken};
    static constexpr Method<LiveResult(LiveFinishRequest request)> FinishAsync{"ILiveService/FinishAsync",
                                                                               UseRequestToken};
    static constexpr Method<LiveStartResponse(int voltageUseCount, int deckId, int setlistId)> StartDJSimulatorAsync{
        "ILiveService/StartDJSimulatorAsync", UseRequestToken};
    static constexpr Method<LiveResult(std::int64_t playIdx, std::vector<int> musicIds)> FinishDJSimulatorAsync{
        "ILiveService/FinishDJSimulatorAsync", UseRequestToken};
    static constexpr Method<void(std::int64_t playIdx, std::vector<int> musicIds)> SaveDJSimulatorMusicAsync{
        "ILiveService/SaveDJSimulatorMusicAsync", UseRequestToken};
    static constexpr Method<std::vector<UserClearInfo>(int chartId)> GetFriendScoreAsync{
        "ILiveService/GetFriendScoreAsync"};
    static constexpr Method<int(int chartId, bool isTechnical)> GetScoreRankingInFriendAsync{
        "ILiveService/GetScoreRankingInFriendAsync"};
    static constexpr Method<void(int chartId)> StartTrainingLiveAsync{"ILiveService/StartTrainingLiveAsync"};
};

using LiveServiceClient = ILiveService;

} // namespace Shared::Services
