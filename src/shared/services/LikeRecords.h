#pragma once

#include "core/Record.h"
#include "shared/objects/UserProfile.h"

namespace Shared::Services {

// Whether the player may like the owner of the club that they are visiting.
enum class LikeAvailable { None, Available, IsAlreadyLike, IsCountLimit };
const EnumTable& DescribeEnum(LikeAvailable);

struct Like {
    std::shared_ptr<Objects::UserProfile> TargetUser; // the other player
    bool Received = false;
    Date CreatedDateTime;

    static const RecordTable<Like>& Describe();
};

struct LikeResponse {
    std::vector<Like> Likes;
    int LikeReceivedCount = 0;
    int TodayLikedCount = 0;

    static const RecordTable<LikeResponse>& Describe();
};

} // namespace Shared::Services
