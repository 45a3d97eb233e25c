#include "shared/objects/UserDetailProfile.h"

#include "core/RecordTable.h"

namespace Shared::Objects {

const RecordTable<UserDetailProfile>& UserDetailProfile::Describe()
{
    static const RecordTable<UserDetailProfile> table{
        "UserDetailProfile",
        {0, "Profile", &UserDetailProfile::Profile},
        {1, "MainDeck", &UserDetailProfile::MainDeck},
        {2, "Cards", &UserDetailProfile::Cards},
        {3, "ChartClearInfos", &UserDetailProfile::ChartClearInfos},
        {4, "FriendStatus", &UserDetailProfile::FriendStatus},
        {5, "ClubEffectItems", &UserDetailProfile::ClubEffectItems},
        {6, "MusicWishlists", &UserDetailProfile::MusicWishlists},
        {7, "ProfileDisables", &UserDetailProfile::ProfileDisables},
        {8, "ParameterLevels", &UserDetailProfile::ParameterLevels},
    };
    return table;
}

} // namespace Shared::Objects
