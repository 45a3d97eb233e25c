#pragma once

#include "engine/tasks/Task.h"
#include "shared/objects/Tutorial.h"

// Where the player stands in the tutorials.
class TutorialManager {
public:
    using TutorialPhase = Shared::Objects::TutorialPhase;

    // True in the beginning tutorial and in that of the club, but not between them. False without the player's data.
    static bool IsTutorial();
    // Moves the phase of the player's data forward, without a word to the server.
    static void UpdatePhase(TutorialPhase newPhase);
    // Tells the server, and takes over the phase that it then holds.
    static Task<> UpdateServerPhaseAsync(TutorialPhase newPhase);
};
