#pragma once

#include "server/progress/Progress.h"
#include "shared/services/LiveRecords.h"

#include <span>

struct RewardMaster;

namespace Server {

class Call;
struct Play;

// Returns the caller's rating: the sum of the ratings of their best songs.
int TotalRating();

// Stores the result of a finished play in the caller's record, and grants the experience, the drops and the rewards for
// the chart's goals. In a room, there are additional drops for the rank that all members have reached together.
Shared::Services::LiveResult SettleLive(Call& call, const Play& play, const Shared::Services::ScoreData& score,
                                        std::optional<Progress::RoomOutcome> room = {});

// Settles a live with a deck that the game has lent to the player. The live counts for missions, and brings experience
// and `rewards`, but does not change the player's best results and cards.
Shared::Services::LiveResult SettleLentLive(Call& call, const Play& play, const Shared::Services::ScoreData& score,
                                            std::span<const RewardMaster* const> rewards);

// Settles a floor of a tower, and grants the given rewards. Up to sixteen cards take part, so the score does not count
// as the player's best score on the chart. The combo, the accuracy and the number of clears do count.
Shared::Services::LiveResult SettleTowerLive(Call& call, const Play& play, const Shared::Services::ScoreData& score,
                                             std::span<const RewardMaster* const> rewards);

// Settles a play of the DJ simulator, in which the player hits no notes. Grants the experience and drops of a live with
// a fixed rank, or those of a rehearsal if the play has cost no stamina.
Shared::Services::LiveResult SettleDJTime(Call& call, const Play& play);

} // namespace Server
