#pragma once

#include "shared/logic/LiveCalculator.h"
#include "shared/services/LiveRecords.h"

namespace Server {

class Call;

// A live between its start and its finish: what was agreed on at the start, which the finish is judged by.
struct Play {
    std::vector<int> ChartIds;
    std::vector<int> MainCardIds;
    int DeckPower = 0;
    int SpentStamina = 0; // none: a rehearsal
    int AssistStatus = 0;

    // Stores it as the caller's and returns its id, which is above 0.
    std::int64_t Open(Call& call) const;

    // Refuses the call unless the play is the caller's and still open.
    static Play Close(Call& call, std::int64_t playId);

    Shared::Logic::LiveCalculator::Charts Charts() const;

    // Refuses the call when no live of these charts, with this deck, can have ended so.
    void CheckScore(const Shared::Services::ScoreData& score) const;

    // The results of this one live.
    Shared::Objects::ClearInfo Judge(const Shared::Services::ScoreData& score) const;

    static const RecordTable<Play>& Describe();
};

} // namespace Server
