#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class AchievementListView;

// Lists the achievements that were just paid.
class AchievementCompletePopup : public QZVPopupContentBase {
public:
    // Done when it has opened.
    Task<> ShowAsync(std::vector<int> achievementIds);

private:
    using QZVPopupContentBase::ShowAsync;

    Wired<AchievementListView> _view{this, "_view"};
};
