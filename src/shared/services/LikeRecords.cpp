#include "shared/services/LikeRecords.h"

#include "core/RecordTable.h"

namespace Shared::Services {

const EnumTable& DescribeEnum(LikeAvailable)
{
    using enum LikeAvailable;
    static const EnumTable table{
        {None, "None"},
        {Available, "Available"},
        {IsAlreadyLike, "IsAlreadyLike"},
        {IsCountLimit, "IsCountLimit"},
    };
    return table;
}

const RecordTable<Like>& Like::Describe()
{
    static const RecordTable<Like> table{
        "Like",
        {0, "TargetUser", &Like::TargetUser},
        {1, "Received", &Like::Received},
        {2, "CreatedDateTime", &Like::CreatedDateTime},
    };
    return table;
}

const RecordTable<LikeResponse>& LikeResponse::Describe()
{
    static const RecordTable<LikeResponse> table{
        "LikeResponse",
        {0, "Likes", &LikeResponse::Likes},
        {1, "LikeReceivedCount", &LikeResponse::LikeReceivedCount},
        {2, "TodayLikedCount", &LikeResponse::TodayLikedCount},
    };
    return table;
}

} // namespace Shared::Services
