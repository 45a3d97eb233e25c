#pragma once

#include "shared/api/Method.h"
#include "shared/objects/Information.h"
#include "shared/services/HomeRecords.h"
#include "shared/services/LikeRecords.h"

namespace Shared::Services {

struct IHomeService {
    static constexpr Method<std::vector<Objects::Information>()> GetAllInformationAsync{
        "IHomeService/GetAllInformationAsync"};
    static constexpr Method<Objects::Information(int id)> GetInformationAsync{"IHomeService/GetInformationAsync"};
    static constexpr Method<HomeDataResponse(std::vector<std::int64_t> readInformationIds)> GetHomeDataAsync{
        "IHomeService/GetHomeDataAsync"};
    static constexpr Method<LikeResponse()> GetAllLikesAsync{"IHomeService/GetAllLikesAsync"};
    static constexpr Method<void(std::int64_t targetUserId)> SendLikeAsync{"IHomeService/SendLikeAsync"};
    static constexpr Method<OrderedMap<int, int>()> GetLoginBonusProgressAsync{
        "IHomeService/GetLoginBonusProgressAsync"};
    static constexpr Method<std::string(int id)> TapMapObjectAsync{"IHomeService/TapMapObjectAsync"};
};

using HomeServiceClient = IHomeService;

} // namespace Shared::Services
