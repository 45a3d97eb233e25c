#include "shared/services/MatchingRecords.h"

#include "core/RecordTable.h"

namespace Shared::Services {

const RecordTable<MatchingResponse>& MatchingResponse::Describe()
{
    static const RecordTable<MatchingResponse> table{
        "MatchingResponse",
        {0, "RoomServerUrl", &MatchingResponse::RoomServerUrl},
        {1, "Token", &MatchingResponse::Token},
    };
    return table;
}

const RecordTable<PrivateRoomRequest>& PrivateRoomRequest::Describe()
{
    static const RecordTable<PrivateRoomRequest> table{
        "PrivateRoomRequest",
        {0, "RoomId", &PrivateRoomRequest::RoomId},
        {1, "EventId", &PrivateRoomRequest::EventId},
        {2, "Comment", &PrivateRoomRequest::Comment},
        {3, "IsFairUse", &PrivateRoomRequest::IsFairUse},
    };
    return table;
}

const RecordTable<PrivateRoomInfo>& PrivateRoomInfo::Describe()
{
    static const RecordTable<PrivateRoomInfo> table{
        "PrivateRoomInfo",
        {0, "Key", &PrivateRoomInfo::Key},
        {1, "RoomId", &PrivateRoomInfo::RoomId},
        {2, "EventId", &PrivateRoomInfo::EventId},
        {3, "Comment", &PrivateRoomInfo::Comment},
        {4, "IsOpened", &PrivateRoomInfo::IsOpened},
        {5, "IsFairUse", &PrivateRoomInfo::IsFairUse},
    };
    return table;
}

const RecordTable<PrivateRoomResponse>& PrivateRoomResponse::Describe()
{
    static const RecordTable<PrivateRoomResponse> table{
        "PrivateRoomResponse",
        {0, "Info", &PrivateRoomResponse::Info},
        {1, "Matching", &PrivateRoomResponse::Matching},
    };
    return table;
}

} // namespace Shared::Services
