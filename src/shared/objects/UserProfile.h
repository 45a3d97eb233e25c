#pragma once

#include "core/Record.h"
#include "shared/objects/Card.h"
#include "shared/objects/ClearInfo.h"
#include "shared/objects/Level.h"

// What players can hide from others, such as their power, or refuse, such as friend requests.
enum class ProfileAccessType {
    MainUnitPower,
    ClearMusicCount,
    FullComboMusicCount,
    HighscoreRating,
    PlayerId,
    IdSearchAvailable,
    FriendRequestAvailable,
    DJBoothComment,
    FriendRanking,
};
const EnumTable& DescribeEnum(ProfileAccessType);

namespace Shared::Objects {

// How another player is related to the player who looks at the profile. Sent: the viewing player has sent a friend
// request. Pending: the other player has sent one.
enum class FriendStatus { None, Sent, Pending, Friend, FavoriteFriend };
const EnumTable& DescribeEnum(FriendStatus);

// What players see of each other.
struct UserProfile {
    std::int64_t Id = 0;
    std::optional<std::string> PlayerId; // the id by which others can find the player; absent when private
    std::string Nickname;
    Objects::Level Level;
    std::vector<int> Honors; // the ids of the honours, by their place on the profile; empty places are 0 or missing
    std::string Comment;
    std::shared_ptr<Card> ProfileCard;
    std::optional<int> HighScoreRating; // absent when private
    Date LastLoginAt;

    static const RecordTable<UserProfile>& Describe();
};

// One entry of a friend list.
struct FriendProfile {
    std::shared_ptr<UserProfile> Profile;
    Date CreatedAt;
    FriendStatus Status{};
    // whether the friend has the song that was passed to GetFriendListAsync(), or will get it as a gift
    bool MusicOwned = false;
    bool IsMusicFavorite = false;

    static const RecordTable<FriendProfile>& Describe();
};

} // namespace Shared::Objects

namespace Shared::Services {

// A friend's results on one chart.
struct UserClearInfo {
    std::shared_ptr<Objects::UserProfile> Profile;
    std::shared_ptr<Objects::ClearInfo> ClearInfo;
    Objects::FriendStatus Status{};

    static const RecordTable<UserClearInfo>& Describe();
};

} // namespace Shared::Services
