#pragma once

#include "shared/services/LiveRecords.h"

namespace Server {

class Call;
struct Play;

// The sum over the caller's best songs.
int TotalRating();

// Enters a finished play into the caller's record: best values, the goals of its chart, rating, experience and drops.
Shared::Services::LiveResult SettleLive(Call& call, const Play& play, const Shared::Services::ScoreData& score);

} // namespace Server
