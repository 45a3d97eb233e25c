#include "features/missions/achievements/AchievementListView.h"

#include "assets/sound/SoundExtensions.h"
#include "features/missions/MissionDetailPopup.h"
#include "framework/popup/OpenPopup.h"
#include "ui/gauges/UsingNumberGauge.h"
#include "ui/items/RewardIcon.h"

REGISTER_COMPONENT(AchievementListCell);
REGISTER_COMPONENT(AchievementListView);

void AchievementListCell::UpdateData(const AchievementItem& item)
{
    const AchievementMaster* achievement = item.Achievement;
    _rewardIcon->SetIconAsync(achievement->RewardMaster()->ToReward()).Forget();
    for (const Ref<Label>& title : _descriptions)
        title->SetText(achievement->Title);
    _condition->SetText(achievement->Description);
    _gauge->SetData(item.Value, achievement->ConditionValue(), /*showProgress*/ true);
    _completed->SetActive(item.Value >= achievement->ConditionValue());
    _normalBackground->SetActive(achievement->EventType == EventType::None);
    _eventBackground->SetActive(achievement->EventType != EventType::None);
}

void AchievementListView::SetData(std::vector<AchievementItem> items)
{
    Initialize();
    SetList(std::move(items));
    _selection.End();
    _selection = SoundExtensions::AddSE(OnSelected()).Subscribe(this, [](const AchievementItem& item) {
        OpenPopupAsync<MissionDetailPopup>(IMissionDetail(item.Achievement), item.Value, MissionData()).Forget();
    });
}
