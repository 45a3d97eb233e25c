#include "features/missions/top/MissionTopView.h"

#include "app/tutorial/TutorialNavigator.h"
#include "core/Format.h"
#include "engine/motion/Tween.h"
#include "engine/tasks/Waits.h"
#include "master/missions/MissionMaster.h"
#include "shared/helpers/CommonTexts.h"

REGISTER_COMPONENT(MissionTile);
REGISTER_COMPONENT(TutorialMissionTile, MissionTile);
REGISTER_COMPONENT(TimeLimitedMissionTile, MissionTile);
REGISTER_COMPONENT(ChartMissionTile, MissionTile);
REGISTER_COMPONENT(MissionTopView);

void TutorialMissionTile::SetData(const std::vector<MissionGroupData>& groups)
{
    _button->SetInteractable(!groups.empty());
    if (groups.empty())
        return _info->SetText("-");
    const MissionGroupData& group = groups.front();
    _info->SetText(Format("STEP{0} : {1}/{2}", group.Step, group.ClearNum, group.TotalNum));
}

void TutorialMissionTile::ShowTutorialNavigator()
{
    TutorialNavigator::Show(_button);
}

void TimeLimitedMissionTile::SetData(const std::vector<MissionGroupData>& groups)
{
    _button->SetInteractable(!groups.empty());
    if (groups.empty())
        _info->SetText(GetText(CommonTextType::OutOfDate));
    else
        RunTickerAsync(groups).Forget();
}

Task<> TimeLimitedMissionTile::RunTickerAsync(std::vector<MissionGroupData> groups)
{
    constexpr float FadeSeconds = 0.3f;
    constexpr float StaySeconds = 1;
    const auto fadeTo = [this](float alpha, float seconds) {
        return Animate(this, Animated::Alpha(Ref<Graphic>(_info)), alpha, seconds);
    };
    fadeTo(0, 0);
    for (std::size_t turn = 0;; ++turn) {
        const MissionGroupData& group = groups[turn % groups.size()];
        _info->SetText(Format("{0} : {1}/{2}", group.Master->Name, group.ClearNum, group.TotalNum));
        co_await fadeTo(1, FadeSeconds);
        co_await Delay(StaySeconds);
        co_await fadeTo(0, FadeSeconds);
    }
}

void ChartMissionTile::SetData(const std::vector<MissionGroupData>& groups)
{
    const MissionGroupData* highest = nullptr;
    for (const MissionGroupData& group : groups)
        if (group.ClearedStep > 0 && (!highest || group.Master->Id > highest->Master->Id))
            highest = &group;
    const auto grades = MissionPanelMaster::Where([highest](const MissionPanelMaster* panel) {
        return highest && panel->GroupPrimaryKey == highest->Master->Id && panel->Step == highest->ClearedStep;
    });
    _info->SetText(grades.empty() ? "-" : grades.front()->Name);
}
