#pragma once

#include "server/progress/Progress.h"
#include "shared/services/LiveRecords.h"

#include <span>

struct RewardMaster;

namespace Server {

class Call;
struct Play;

// The sum over the caller's best songs.
int TotalRating();

// Enters a finished play into the caller's record: best values, the goals of its chart, rating, experience and drops.
// In a room, the rank that all have reached together brings drops of its own.
Shared::Services::LiveResult SettleLive(Call& call, const Play& play, const Shared::Services::ScoreData& score,
                                        std::optional<Progress::RoomOutcome> room = {});

// The same for a live with a deck that was lent: it says nothing about the player's own results and cards, but counts
// as a live, and brings these rewards.
Shared::Services::LiveResult SettleLentLive(Call& call, const Play& play, const Shared::Services::ScoreData& score,
                                            std::span<const RewardMaster* const> rewards);

// The same for a floor of a tower. Up to sixteen cards have played, so its score says nothing about the player's best
// one on the chart. Combo, accuracy and the clear count.
Shared::Services::LiveResult SettleTowerLive(Call& call, const Play& play, const Shared::Services::ScoreData& score,
                                             std::span<const RewardMaster* const> rewards);

// For a play of the DJ simulator, in which nothing is judged: what a live of one rank brings, whatever was played.
Shared::Services::LiveResult SettleDJTime(Call& call, const Play& play);

} // namespace Server
