#pragma once

#include "shared/api/Method.h"
#include "shared/services/ClubRecords.h"
#include "shared/services/DJBoothRecords.h"

namespace Shared::Services {

// Calls about DJ booths: visiting other players' clubs, offering set lists to visitors, and writing in guest books.
struct IDJBoothService {
    static constexpr Method<std::int64_t()> GetRandomUserIdAsync{"IDJBoothService/GetRandomUserIdAsync"};
    static constexpr Method<UserClubResponse(std::int64_t targetUserIdx)> GetUserClubAsync{
        "IDJBoothService/GetUserClubAsync"};
    static constexpr Method<ScoreLogResponse(std::int64_t targetUserIdx)> GetScoreLogAsync{
        "IDJBoothService/GetScoreLogAsync"};
    static constexpr Method<void(int setlistId, std::vector<int> musicIds)> SetMedleyMusicAsync{
        "IDJBoothService/SetMedleyMusicAsync"};
    static constexpr Method<void(int setlistId, std::string title)> SetMedleyTitleAsync{
        "IDJBoothService/SetMedleyTitleAsync"};
    static constexpr Method<void(int setlistId, bool isActive)> SetMedleyActiveAsync{
        "IDJBoothService/SetMedleyActiveAsync"};
    static constexpr Method<std::vector<int>(int setlistId, bool isActive)> SetMedleyActiveAndGetListAsync{
        "IDJBoothService/SetMedleyActiveAndGetListAsync"};
    static constexpr Method<void(std::int64_t playIdx, int stampId, std::string comment)> AddScoreLogAsync{
        "IDJBoothService/AddScoreLogAsync"};
    static constexpr Method<void(std::int64_t id)> DeleteScoreLogAsync{"IDJBoothService/DeleteScoreLogAsync"};
    static constexpr Method<void(int setlistId1, int setlistId2)> SwapSetlistAsync{"IDJBoothService/SwapSetlistAsync"};
};

using DJBoothServiceClient = IDJBoothService;

} // namespace Shared::Services
