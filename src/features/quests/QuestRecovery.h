#pragma once

#include "engine/tasks/Task.h"

struct QuestMapMaster;

enum class QuestRecovery {
    Declined,  // no play was bought: the player did not want to pay or could not, or the call failed
    Bought,    // the player has paid for one play with the map's recovery item
    NotNeeded, // the player has plays again by now, so nothing was paid
};

// Asks the player whether to pay for another play today, and has the server carry it out. Leads to the shop when the
// player cannot pay, and home when the server refuses.
Task<QuestRecovery> RecoverQuestPlayAsync(const QuestMapMaster* map);
