#include "features/missions/panels/ChartMissionPresenter.h"

#include "app/links/LinkTargets.h"
#include "engine/text/Label.h"
#include "framework/scene/DebugStarterBase.h"
#include "master/characters/CharacterMaster.h"
#include "shared/helpers/CommonTexts.h"

class ChartMissionDebugStarter : public DebugStarterBase<ChartMissionPresenter> {};

REGISTER_COMPONENT(ChartMissionPresenter, MissionPanelPresenterBase);
REGISTER_COMPONENT(ChartMissionDebugStarter);

static const SceneLink chartMissionLink("ChartMission");

Task<> ChartMissionPresenter::InitializeAsync()
{
    _warning->SetText(CommonTextTypeExtensions::Format(CommonTextType::ChartMissionWarning, EnumText(Category())));
    return MissionPanelPresenterBase::InitializeAsync();
}

Task<> ChartMissionPresenter::OpenAsync()
{
    ShowHostAsync(CharacterMaster::CafeMaster(), _hasReward).Forget();
    return MissionPanelPresenterBase::OpenAsync();
}
