#include "features/missions/MissionDetailPopup.h"

#include "app/links/CustomHrefCommand.h"
#include "app/tutorial/TutorialManager.h"
#include "ui/gauges/UsingNumberGauge.h"
#include "ui/items/RewardIcon.h"

REGISTER_COMPONENT(MissionDetailPopup, QZVPopupContentBase);

namespace {

std::string OpenPeriodText(const MissionDetailMaster* mission)
{
    if (!mission || mission->Panel()->Group()->Category != MissionCategory::TimeLimited)
        return GetText(CommonTextType::None);
    constexpr std::string_view Pattern = "yyyy/MM/dd HH:mm";
    const auto [start, end] = mission->Panel()->Group()->GetMissionOpenPeriod();
    return start.ToString(Pattern) + "〜" + end.ToString(Pattern);
}

} // namespace

Task<> MissionDetailPopup::ShowAsync(IMissionDetail detail, int currentValue, MissionData data)
{
    SetTitle(detail.Title());
    _description->SetText(IMissionDetailExtensions::GetMissionDescription(detail, data));
    _gauge->SetData(currentValue, detail.ConditionValue(), /*showProgress*/ true);
    _openPeriod->SetText(OpenPeriodText(detail.AsMission()));
    const Shared::Objects::Reward reward = detail.RewardMaster()->ToReward();
    _rewardIcon->SetIconAsync(reward).Forget();
    _rewardName->SetText(reward.NameAndNum());

    const auto jump = CustomHrefCommand::Create(IMissionDetailExtensions::GetJumpCommand(detail, data));
    const bool canJump = detail.CommandMaster()->Id != 0 && jump.HasTarget();
    // In the tutorial, the player has to follow the jump button. So there is no close button, unless there is nothing
    // to jump to.
    if (!TutorialManager::IsMainTutorial() || !canJump)
        co_await AddCloseButtonAsync();
    if (canJump) {
        co_await AddButtonAsync(detail.CommandMaster()->Title, [this, jump] {
            jump.Execute();
            if (jump.HrefType() == CustomHrefType::Scene)
                HideAsync().Forget();
        });
    }
    co_await ShowAsync();
}
