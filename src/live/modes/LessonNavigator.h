#pragma once

#include "shared/logic/LiveTypes.h"

// Suggests the lesson to a player who is about to play a difficulty, and has not cleared the lesson of this difficulty
// or a harder one. It does so once for each difficulty, until the program is closed.
class LessonNavigator {
public:
    // True when the player wants to play the lesson. The screen on which it is chosen is then already opening, so the
    // caller must not open another one.
    static Task<bool> NavigateAsync(ChartDifficulty difficulty);

    static bool IsDisplayed(ChartDifficulty difficulty) { return _displayed.contains(difficulty); }
    static void SetDisplayed(ChartDifficulty difficulty) { _displayed.insert(difficulty); }

private:
    static inline std::set<ChartDifficulty> _displayed;
};
