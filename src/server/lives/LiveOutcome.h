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

// The same for a live with a deck that the game has lent to the player. It does not change the player's best results
// and cards, but it counts as a live, and brings these rewards.
Shared::Services::LiveResult SettleLentLive(Call& call, const Play& play, const Shared::Services::ScoreData& score,
                                            std::span<const RewardMaster* const> rewards);

// The same for a floor of a tower. Its score does not count as the player's best score on the chart, because up to
// sixteen cards take part. The combo, the accuracy and the number of clears do count.
Shared::Services::LiveResult SettleTowerLive(Call& call, const Play& play, const Shared::Services::ScoreData& score,
                                             std::span<const RewardMaster* const> rewards);

// Grants the experience and the drops for a play of the DJ simulator, in which the player hits no notes. So it brings
// as much as a live of one fixed rank or, if it has cost no stamina, as much as a rehearsal.
Shared::Services::LiveResult SettleDJTime(Call& call, const Play& play);

} // namespace Server
