#pragma once

#include "master/quests/TowerMaster.h"

enum class TowerStageStatus { Cleared, Available, Locked };

struct TowerStageListData {
    const TowerStageMaster* Master = nullptr;
    int HighScore = 0;
    TowerStageStatus Status = TowerStageStatus::Locked;
};
