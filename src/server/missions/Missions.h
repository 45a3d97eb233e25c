#pragma once

#include "shared/services/MissionRecords.h"

// What several services tell the client about missions.
namespace Server {

class Call;

// Returns the id of the challenge song for the game's present week. Everybody owns this song. Returns 0 if there is
// none.
int ChallengeMusicId(Date now);

OrderedMap<int, Shared::Services::SubscriptionResponse> MissionSubscriptions(Call& call);

// Returns how many groups of missions have rewards that can be fetched. All achievements together count as one more
// group.
int DueGroupCount(Call& call);

// Returns the mission that the home screen shows: of the missions that the player can complete now, the one with the
// highest HomePriority.
std::optional<Shared::Services::HomeMissionData> MissionForHome(Call& call);

} // namespace Server
