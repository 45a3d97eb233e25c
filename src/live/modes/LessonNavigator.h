#pragma once

#include "shared/logic/LiveTypes.h"

// Proposes the lesson of a difficulty to a player who is about to try it for the first time: once in a run.
class LessonNavigator {
public:
    // True when the player has agreed: the lesson's choice of songs is opening, and the caller is to stop.
    static Task<bool> NavigateAsync(ChartDifficulty difficulty);

    static bool IsDisplayed(ChartDifficulty difficulty) { return _displayed.contains(difficulty); }
    static void SetDisplayed(ChartDifficulty difficulty) { _displayed.insert(difficulty); }

private:
    static inline std::set<ChartDifficulty> _displayed;
};
