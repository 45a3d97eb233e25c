#pragma once

#include "engine/tasks/Task.h"

struct QuestMapMaster;

enum class QuestRecovery {
    Declined,  // or impossible, or refused: there is no play
    Bought,    // one play, for the map's stock
    NotNeeded, // there are plays again meanwhile; nothing was taken
};

// Asks whether to buy back a play of the day, and has the server do it. Leads to the shop or home where the player has
// to go there first.
Task<QuestRecovery> RecoverQuestPlayAsync(const QuestMapMaster* map);
