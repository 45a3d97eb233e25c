#pragma once

#include "core/Record.h"

namespace Shared::Services {

// The address of a room's server, and the token with which the player can join the room.
struct MatchingResponse {
    std::string RoomServerUrl;
    Bytes Token; // secret; can be used only once

    static const RecordTable<MatchingResponse>& Describe();
};

// What the creator of a private room chooses.
struct PrivateRoomRequest {
    int RoomId = 0;  // the id of a MultiRoomMaster, which describes a kind of room
    int EventId = 0; // 0: no event
    std::string Comment;
    bool IsFairUse = false;

    static const RecordTable<PrivateRoomRequest>& Describe();
};

struct PrivateRoomInfo {
    std::string Key; // the key that other players type to join the room
    int RoomId = 0;
    int EventId = 0;
    std::string Comment;
    bool IsOpened = false; // whether strangers can join through public matching
    bool IsFairUse = false;

    static const RecordTable<PrivateRoomInfo>& Describe();
};

// The answer to creating or joining a private room.
struct PrivateRoomResponse {
    PrivateRoomInfo Info;
    MatchingResponse Matching;

    static const RecordTable<PrivateRoomResponse>& Describe();
};

} // namespace Shared::Services
