#pragma once

#include "framework/adv/ADVStarter.h"

// The stage of the game's stories. It knows how much of the present episode was read, and what comes after it.
class ADVStarterQZV : public Orvel::ADV::ADVStarter {
public:
    static inline bool IsSkipped = false; // The player has closed the story before its end.
    static inline int ReadPages = 0;      // Lines that were shown to their end.
    // Runs once, when the next story has been read and its stage is about to go.
    static inline std::function<Task<>()> OnFinishTask;

protected:
    Task<> OnFinishDestroyAsync() override;
};
