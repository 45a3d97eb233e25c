#pragma once

#include "core/Record.h"

namespace Shared::Services {

// Where a room is, and what lets the player in.
struct MatchingResponse {
    std::string RoomServerUrl;
    Bytes Token; // secret; good for one join

    static const RecordTable<MatchingResponse>& Describe();
};

// What the creator of a private room chooses.
struct PrivateRoomRequest {
    int RoomId = 0;  // its kind, a MultiRoomMaster
    int EventId = 0; // 0: none
    std::string Comment;
    bool IsFairUse = false;

    static const RecordTable<PrivateRoomRequest>& Describe();
};

// A private room.
struct PrivateRoomInfo {
    std::string Key; // what others type to join
    int RoomId = 0;
    int EventId = 0;
    std::string Comment;
    bool IsOpened = false; // to public matching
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
