#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class AchievementListView;

// Lists the achievements whose rewards the player has just received.
class AchievementCompletePopup : public QZVPopupContentBase {
public:
    // Completes when the popup has opened.
    Task<> ShowAsync(std::vector<int> achievementIds);

private:
    using QZVPopupContentBase::ShowAsync;

    Wired<AchievementListView> _view{this, "_view"};
};
