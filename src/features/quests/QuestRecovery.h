#pragma once

#include "engine/tasks/Task.h"

struct QuestMapMaster;

enum class QuestRecovery {
    Declined,  // no play was bought: the player did not want to pay or could not, or the call failed
    Bought,    // the player has used the map's recovery item to pay for one play
    NotNeeded, // the player can already play again, so nothing was paid
};

// Asks the player whether to pay for another play today. If the player agrees, the server takes the payment and grants
// the play. Opens the shop when the player cannot pay, and the home screen when the server refuses.
Task<QuestRecovery> RecoverQuestPlayAsync(const QuestMapMaster* map);
