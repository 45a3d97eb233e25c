#pragma once

#include "engine/tasks/Task.h"
#include "shared/helpers/CommonTextType.h"

#include <set>

// Confirmations that are asked once in a run.
class OneTimePopup {
public:
    static bool IsDisplayed(CommonTextType textType) { return _isDisplayed.contains(textType); }
    static void SetDisplayed(CommonTextType textType) { _isDisplayed.insert(textType); }

    // True at once when the text has been asked before, whatever the answer was then.
    static Task<bool> ShowOkCancelPopupAsync(CommonTextType textType);

private:
    static inline std::set<CommonTextType> _isDisplayed;
};
