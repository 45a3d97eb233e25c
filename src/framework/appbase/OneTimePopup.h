#pragma once

#include "engine/tasks/Task.h"
#include "shared/helpers/CommonTextType.h"

#include <set>

// Questions that are asked at most once in each run of the program.
class OneTimePopup {
public:
    static bool IsDisplayed(CommonTextType textType) { return _isDisplayed.contains(textType); }
    static void SetDisplayed(CommonTextType textType) { _isDisplayed.insert(textType); }

    // Returns whether the player has agreed. If the same question has been asked before, returns true at once, even if
    // the answer was no.
    static Task<bool> ShowOkCancelPopupAsync(CommonTextType textType);

private:
    static inline std::set<CommonTextType> _isDisplayed;
};
