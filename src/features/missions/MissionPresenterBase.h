#pragma once

#include "app/header/StandardSceneBase.h"

struct CharacterMaster;
class CharacterModule;

// What the missions' screens share: their place, and somebody who stands at the left.
class MissionPresenterBase : public StandardSceneBase {
protected:
    MissionPresenterBase() = default;

    std::string BackgroundTexturePath() const override { return "ondemand/background/bg_mission.jpg"; }

    // Whoever stands in the menus. They remark on a reward.
    Task<> ShowNavigatorAsync(bool hasReward);
    // One of the café's two.
    Task<> ShowHostAsync(const CharacterMaster* host, bool hasReward);

private:
    ModuleField<CharacterModule> _characterModule{this, "_characterModule"};
};
