#pragma once

#include "core/Record.h"
#include "shared/objects/UserProfile.h"
#include "shared/services/PushNotificationType.h"

namespace Server {

class Call;

struct PlayerSettings {
    std::vector<ProfileAccessType> HiddenFromOthers;
    std::vector<PushNotificationType> DisabledNotifications;

    bool Hides(ProfileAccessType type) const { return std::ranges::count(HiddenFromOthers, type) > 0; }

    static const RecordTable<PlayerSettings>& Describe();
};

// Removes the honours that only come with a running pass, unless the user has that pass.
void TakeOffLentHonors(Call& call, std::int64_t userId, std::vector<int>& honorIds);

// Returns the whole profile, as its owner sees it. The stored profile can be out of date: it has a copy of the card
// that the player shows in it, and perhaps honours of a pass that has ended. The returned profile has the card as it is
// now, and no such honours.
std::shared_ptr<Shared::Objects::UserProfile> OwnProfile(Call& call, std::int64_t userId);

// Returns the profile as others may see it, without what the user hides.
std::shared_ptr<Shared::Objects::UserProfile> PublicProfile(Call& call, std::int64_t userId);

} // namespace Server
