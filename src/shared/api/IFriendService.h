#pragma once

#include "shared/api/Method.h"
#include "shared/objects/UserDetailProfile.h"
#include "shared/objects/UserProfile.h"

namespace Shared::Services {

struct IFriendService {
    static constexpr Method<std::vector<Objects::FriendProfile>(int musicId)> GetFriendListAsync{
        "IFriendService/GetFriendListAsync"};
    static constexpr Method<std::int64_t(std::string playerId)> GetUserIdFromPlayerIdAsync{
        "IFriendService/GetUserIdFromPlayerIdAsync"};
    static constexpr Method<Objects::UserDetailProfile(std::int64_t targetUserIdx)> GetUserDetailProfileAsync{
        "IFriendService/GetUserDetailProfileAsync"};
    static constexpr Method<bool(std::int64_t userIdx, ProfileAccessType type)> IsDisabledProfileAccessAsync{
        "IFriendService/IsDisabledProfileAccessAsync"};
    static constexpr Method<Objects::FriendProfile(std::int64_t targetUserIdx, bool isAccept)> SendFriendRequestAsync{
        "IFriendService/SendFriendRequestAsync"};
    static constexpr Method<void(std::int64_t targetUserIdx)> CancelFriendRequestAsync{
        "IFriendService/CancelFriendRequestAsync"};
    static constexpr Method<void(std::int64_t targetUserIdx)> DeleteFriendAsync{"IFriendService/DeleteFriendAsync"};
    static constexpr Method<void(std::int64_t targetUserIdx, bool isFavorite)> SetFavoriteAsync{
        "IFriendService/SetFavoriteAsync"};
};

using FriendServiceClient = IFriendService;

} // namespace Shared::Services
