#pragma once

#include "shared/services/MissionRecords.h"

// What several services tell of the caller's missions as a whole.
namespace Server {

class Call;

// The song of the game's present week, one of those that everybody owns. 0 when there is none.
int ChallengeMusicId(Date now);

OrderedMap<int, Shared::Services::SubscriptionResponse> MissionSubscriptions(Call& call);

// Groups whose rewards wait to be fetched, each of them at once. The achievements are one more.
int DueGroupCount(Call& call);

// The pending mission with the highest HomePriority.
std::optional<Shared::Services::HomeMissionData> MissionForHome(Call& call);

} // namespace Server
