#include "features/quests/QuestMapMissionPanel.h"

#include "core/Format.h"
#include "engine/text/Label.h"
#include "features/quests/QuestCheckPopup.h"
#include "framework/popup/OpenPopup.h"
#include "master/quests/QuestMaster.h"

REGISTER_COMPONENT(QuestMapMissionPanel);

void QuestMapMissionPanel::OnStart()
{
    OnPress(this, _infoButton, [this] { return OpenPopupAsync<QuestCheckPopup>(_master); });
}

void QuestMapMissionPanel::SetData(const QuestBlockMaster* master)
{
    _master = master;
    _musicView->SetData(master);
    _missionText->SetText(Format(EnumText(master->ConditionType), master->ConditionValue));
}
