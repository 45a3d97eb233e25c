#pragma once

#include "master/quests/TowerMaster.h"

enum class TowerStageStatus { Cleared, Available, Locked };

// One floor of a tower, with the player's high score there, and whether the player may enter.
struct TowerStageListData {
    const TowerStageMaster* Master = nullptr;
    int HighScore = 0;
    TowerStageStatus Status = TowerStageStatus::Locked;
};
