#pragma once

#include "features/quests/QuestMusicView.h"

// Shows what the selected block demands: its song, and the condition for clearing it.
class QuestMapMissionPanel : public Component {
public:
    void SetData(const QuestBlockMaster* master);

protected:
    void OnStart() override;

private:
    Wired<QuestMusicView> _musicView{this, "_musicView"};
    Wired<Label> _missionText{this, "_missionText"};
    Wired<Button> _infoButton{this, "_infoButton"};
    const QuestBlockMaster* _master = nullptr;
};
