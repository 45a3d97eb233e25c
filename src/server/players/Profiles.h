#pragma once

#include "core/Record.h"
#include "shared/objects/UserProfile.h"
#include "shared/services/PushNotificationType.h"

namespace Server {

class Call;

// What a player has switched off.
struct PlayerSettings {
    std::vector<ProfileAccessType> HiddenFromOthers;
    std::vector<PushNotificationType> DisabledNotifications;

    bool Hides(ProfileAccessType type) const { return std::ranges::count(HiddenFromOthers, type) > 0; }

    static const RecordTable<PlayerSettings>& Describe();
};

// Takes off the honours that a pass lends, unless it runs for that user.
void TakeOffLentHonors(Call& call, std::int64_t userId, std::vector<int>& honorIds);

// The whole profile, for its owner. The stored one holds its card as it was when it was chosen, and honours that a pass
// may have stopped lending; this one shows them as they are now.
std::shared_ptr<Shared::Objects::UserProfile> OwnProfile(Call& call, std::int64_t userId);

// The same as others may see it, without what is private.
std::shared_ptr<Shared::Objects::UserProfile> PublicProfile(Call& call, std::int64_t userId);

} // namespace Server
