#include "features/missions/panels/MissionDetailView.h"

#include "core/Strings.h"
#include "features/missions/MissionDetailPopup.h"
#include "features/missions/panels/MissionStampAnimation.h"
#include "framework/popup/OpenPopup.h"
#include "master/music/DJSimulatorSetlistMaster.h"
#include "shared/extensions/DateTimeExtensions.h"
#include "shared/helpers/DateTexts.h"
#include "shared/helpers/DateTimeHelper.h"
#include "ui/gauges/UsingNumberGauge.h"
#include "ui/items/RewardIcon.h"

REGISTER_COMPONENT(MissionDetailView);

namespace {

const DJSimulatorSetlistMaster* SetlistOfCommand(std::string_view command)
{
    if (!command.contains("DJSimulatorDeckSelect"))
        return nullptr;
    const std::optional<int> id = ParseInt(command.substr(command.rfind(',') + 1));
    return id ? DJSimulatorSetlistMaster::GetOrDefault(*id) : nullptr;
}

} // namespace

Task<> MissionDetailView::SetDataAsync(const MissionDetailMaster* mission, int currentValue, bool isJustComplete,
                                       bool canReceive, MissionData data)
{
    _title->SetText(mission->Title);
    _description->SetText(IMissionDetailExtensions::GetMissionDescription(mission, data));
    Shared::Objects::Reward reward = mission->RewardMaster()->ToReward();
    reward.Num = 0;
    _rewardIcon->SetIconAsync(reward).Forget();
    _gauge->SetData(currentValue, mission->ConditionValue(), /*showProgress*/ true);
    ShowStartDate(mission->CommandMaster()->Command);
    _press.End();
    _press = OnPress(this, _button,
                     [=] { return OpenPopupAsync<MissionDetailPopup>(IMissionDetail(mission), currentValue, data); });

    _isCompleted = currentValue >= mission->ConditionValue();
    _completed->SetActive(false);
    _toBeReceived->SetActive(_isCompleted && !canReceive);
    const float scale = GetRect()->Width() / DefaultWidth;
    if (isJustComplete)
        co_await PlayJustCompleteAnimationAsync(scale);
    _completed->SetActive(_isCompleted);
    _completed->GetTransform()->SetScale(scale);
}

Task<> MissionDetailView::PlayJustCompleteAnimationAsync(float scale)
{
    _justCompleteAnimation->GetTransform()->SetScale(scale * JustCompleteAnimationDefaultScale);
    return _justCompleteAnimation->PlayAsync();
}

void MissionDetailView::ShowStartDate(const std::string& command)
{
    const DJSimulatorSetlistMaster* setlist = SetlistOfCommand(command);
    const bool isAhead = setlist && setlist->StartDate > DateTimeHelper::Now();
    _startDateText->GetNode()->Parent()->SetActive(isAhead);
    if (!isAhead)
        return;
    const Date start = Shared::Extensions::DateTimeExtensions::RoundMillisecond(setlist->StartDate);
    _startDateText->SetText(CommonTextTypeExtensions::Format(CommonTextType::UnlockDate, DateTexts::Short(start)));
}
