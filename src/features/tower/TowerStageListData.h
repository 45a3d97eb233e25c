#pragma once

#include "master/quests/TowerMaster.h"

enum class TowerStageStatus { Cleared, Available, Locked };

// How the player stands to one floor of a tower.
struct TowerStageListData {
    const TowerStageMaster* Master = nullptr;
    int HighScore = 0;
    TowerStageStatus Status = TowerStageStatus::Locked;
};
