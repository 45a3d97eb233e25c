#include "features/missions/panels/TutorialMissionPresenter.h"

#include "app/links/LinkTargets.h"
#include "framework/scene/DebugStarterBase.h"
#include "master/characters/CharacterMaster.h"

class TutorialMissionDebugStarter : public DebugStarterBase<TutorialMissionPresenter> {};

REGISTER_COMPONENT(TutorialMissionPresenter, MissionPanelPresenterBase);
REGISTER_COMPONENT(TutorialMissionDebugStarter);

static const SceneLink tutorialMissionLink("TutorialMission");

Task<> TutorialMissionPresenter::OpenAsync()
{
    ShowHostAsync(CharacterMaster::CafeStaff(), _hasReward).Forget();
    return MissionPanelPresenterBase::OpenAsync();
}
