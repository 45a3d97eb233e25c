#pragma once

#include "app/header/StandardSceneBase.h"

struct CharacterMaster;
class CharacterModule;

// The base of all mission screens. They share the background, and a character who stands on the left and speaks to the
// player.
class MissionPresenterBase : public StandardSceneBase {
protected:
    MissionPresenterBase() = default;

    std::string BackgroundTexturePath() const override { return "ondemand/background/bg_mission.jpg"; }

    // Shows the navigator, who also stands on the other screens of the menu. With `hasReward`, they say something about
    // the reward.
    Task<> ShowNavigatorAsync(bool hasReward);
    // Shows one of the two people who run the café, CharacterMaster::CafeStaff() or CafeMaster().
    Task<> ShowHostAsync(const CharacterMaster* host, bool hasReward);

private:
    ModuleField<CharacterModule> _characterModule{this, "_characterModule"};
};
