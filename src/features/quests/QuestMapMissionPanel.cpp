#include "features/quests/QuestMapMissionPanel.h"

#include "core/Format.h"
#include "engine/text/Label.h"
#include "master/quests/QuestMaster.h"

REGISTER_COMPONENT(QuestMapMissionPanel);

void QuestMapMissionPanel::SetData(const QuestBlockMaster* master)
{
    _musicView->SetData(master);
    _missionText->SetText(Format(EnumText(master->ConditionType), master->ConditionValue));
}
