#include "features/missions/panels/TimeLimitedMissionPresenter.h"

#include "app/links/LinkTargets.h"
#include "framework/scene/DebugStarterBase.h"

class TimeLimitedMissionDebugStarter : public DebugStarterBase<TimeLimitedMissionPresenter> {};

REGISTER_COMPONENT(TimeLimitedMissionPresenter, MissionPanelPresenterBase);
REGISTER_COMPONENT(TimeLimitedMissionDebugStarter);

static const SceneLink timeLimitedMissionLink("TimeLimitedMission");

Task<> TimeLimitedMissionPresenter::OpenAsync()
{
    ShowNavigatorAsync(_hasReward).Forget();
    return MissionPanelPresenterBase::OpenAsync();
}
