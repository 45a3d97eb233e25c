#pragma once

#include "framework/scene/ModuleBase.h"

namespace Engine {
class Button;
class Camera;
} // namespace Engine
class LiveStartInfo;
class ProfileView;

// Shows the club in which a medley will be played. If it is another player's club, the player can look around in it.
class MedleyDifficultySelectClubInfo : public Component {
public:
    Task<> SetDataAsync(std::shared_ptr<LiveStartInfo> startInfo);

private:
    Wired<Node> _ownerPanel{this, "_ownerPanel"};
    Wired<ProfileView> _profile{this, "_profile"};
    Wired<Button> _liveViewButton{this, "_liveViewButton"};
    Wired<Button> _itemListButton{this, "_itemListButton"};
    Wired<Camera> _clubCamera{this, "_clubCamera"};
};
