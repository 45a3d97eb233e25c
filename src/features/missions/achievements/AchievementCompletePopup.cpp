#include "features/missions/achievements/AchievementCompletePopup.h"

#include "features/missions/achievements/AchievementListView.h"
#include "master/missions/MissionMaster.h"

REGISTER_COMPONENT(AchievementCompletePopup, QZVPopupContentBase);

Task<> AchievementCompletePopup::ShowAsync(std::vector<int> achievementIds)
{
    SetTitle(CommonTextType::AchievementComplete);
    std::vector<AchievementItem> items;
    for (const int id : achievementIds) {
        const AchievementMaster* achievement = AchievementMaster::Get(id);
        items.push_back({achievement, achievement->ConditionValue()});
    }
    _view->SetData(std::move(items));
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}
