#include "shared/objects/UserProfile.h"

#include "core/RecordTable.h"

const EnumTable& DescribeEnum(ProfileAccessType)
{
    using enum ProfileAccessType;
    static const EnumTable table{
        {MainUnitPower, "MainUnitPower", "主要組合總合力"},
        {ClearMusicCount, "ClearMusicCount", "通關樂曲數"},
        {FullComboMusicCount, "FullComboMusicCount", "Full Combo樂曲數"},
        {HighscoreRating, "HighscoreRating", "High Score 等級"},
        {PlayerId, "PlayerId", "Player ID"},
        {IdSearchAvailable, "IdSearchAvailable", "ID搜尋"},
        {FriendRequestAvailable, "FriendRequestAvailable", "好友申請"},
        {DJBoothComment, "DJBoothComment", "DJ台留言"},
        {FriendRanking, "FriendRanking", "樂曲Score排名"},
    };
    return table;
}

namespace Shared::Objects {

const EnumTable& DescribeEnum(FriendStatus)
{
    using enum FriendStatus;
    static const EnumTable table{
        {None, "None"}, {Sent, "Sent"}, {Pending, "Pending"}, {Friend, "Friend"}, {FavoriteFriend, "FavoriteFriend"},
    };
    return table;
}

const RecordTable<UserProfile>& UserProfile::Describe()
{
    static const RecordTable<UserProfile> table{
        "UserProfile",
        {0, "Id", &UserProfile::Id},
        {1, "PlayerId", &UserProfile::PlayerId},
        {2, "Nickname", &UserProfile::Nickname},
        {3, "Level", &UserProfile::Level},
        {4, "Honors", &UserProfile::Honors},
        {5, "Comment", &UserProfile::Comment},
        {6, "ProfileCard", &UserProfile::ProfileCard},
        {7, "HighScoreRating", &UserProfile::HighScoreRating},
        {8, "LastLoginAt", &UserProfile::LastLoginAt},
    };
    return table;
}

const RecordTable<FriendProfile>& FriendProfile::Describe()
{
    static const RecordTable<FriendProfile> table{
        "FriendProfile",
        {0, "Profile", &FriendProfile::Profile},
        {1, "CreatedAt", &FriendProfile::CreatedAt},
        {2, "Status", &FriendProfile::Status},
        {3, "MusicOwned", &FriendProfile::MusicOwned},
        {4, "IsMusicFavorite", &FriendProfile::IsMusicFavorite},
    };
    return table;
}

} // namespace Shared::Objects

namespace Shared::Services {

const RecordTable<UserClearInfo>& UserClearInfo::Describe()
{
    static const RecordTable<UserClearInfo> table{
        "UserClearInfo",
        {0, "Profile", &UserClearInfo::Profile},
        {1, "ClearInfo", &UserClearInfo::ClearInfo},
        {2, "Status", &UserClearInfo::Status},
    };
    return table;
}

} // namespace Shared::Services
