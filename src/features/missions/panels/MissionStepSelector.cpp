#include "features/missions/panels/MissionStepSelector.h"

#include "engine/text/Label.h"
#include "master/missions/MissionMaster.h"

REGISTER_COMPONENT(MissionStepButton);
REGISTER_COMPONENT(MissionStepSelector);

void MissionStepButton::UpdateContent(const MissionPanelMaster* const& panel, bool isSelected)
{
    for (const Ref<Label>& name : _names)
        name->SetText(panel->Name);
    _activeObject->SetActive(isSelected);
}
