#pragma once

#include "framework/adv/ADVStarter.h"

// The stage on which the game's stories are played. Knows how much of the current episode has been read, and what to do
// after it.
class ADVStarterQZV : public Orvel::ADV::ADVStarter {
public:
    static inline bool IsSkipped = false; // whether the player has ended the story early
    static inline int ReadPages = 0;      // how many messages the player has read to their end
    // Set this before a story starts. It is called once, when that story has been read or skipped, and its stage is
    // about to be removed.
    static inline std::function<Task<>()> OnFinishTask;

protected:
    Task<> OnFinishDestroyAsync() override;
};
