#pragma once

#include "engine/tasks/Task.h"

struct QuestMapMaster;

enum class QuestRecovery {
    Declined,  // no play was bought: the player did not want to pay or could not, or the call failed
    Bought,    // the player has used the map's recovery item to pay for one play
    NotNeeded, // the player can already play again, so nothing was paid
};

// Asks the player whether to pay for another play today. If the player agrees, the server takes the payment and grants
// the play. A player who has too few diamonds for it can go to the shop instead. When the server refuses the payment,
// opens the home screen, unless the player can already play again.
Task<QuestRecovery> RecoverQuestPlayAsync(const QuestMapMaster* map);
