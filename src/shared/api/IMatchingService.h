#pragma once

#include "shared/api/Method.h"
#include "shared/services/MatchingRecords.h"

namespace Shared::Services {

// Finds or makes a room, and hands out the token with which to join it.
struct IMatchingService {
    static constexpr Method<MatchingResponse(int roomId, int eventId)> PublicMatchingAsync{
        "IMatchingService/PublicMatchingAsync"};
    static constexpr Method<PrivateRoomResponse(PrivateRoomRequest request)> CreatePrivateRoomAsync{
        "IMatchingService/CreatePrivateRoomAsync"};
    static constexpr Method<PrivateRoomResponse(std::string key)> JoinPrivateRoomAsync{
        "IMatchingService/JoinPrivateRoomAsync"};
};

using MatchingServiceClient = IMatchingService;

} // namespace Shared::Services
