#pragma once

#include "shared/logic/LiveTypes.h"

// Suggests the lesson to players who are about to play a difficulty, unless they have cleared the lesson in this
// difficulty or a harder one, or the assists play all taps, scratches and slider notes for them. Asks only once for
// each difficulty, until the program is closed.
class LessonNavigator {
public:
    // Returns true when the player accepts. The song selection with the lesson is then already opening, so the caller
    // must not open another screen.
    static Task<bool> NavigateAsync(ChartDifficulty difficulty);

    static bool IsDisplayed(ChartDifficulty difficulty) { return _displayed.contains(difficulty); }
    static void SetDisplayed(ChartDifficulty difficulty) { _displayed.insert(difficulty); }

private:
    static inline std::set<ChartDifficulty> _displayed;
};
