#pragma once

#include "framework/scene/ModuleBase.h"

namespace Engine {
class Button;
class Camera;
} // namespace Engine
class LiveStartInfo;
class ProfileView;

// The club in which a medley will be played. Another player's can be looked round in.
class MedleyDifficultySelectClubInfo : public Component {
public:
    // Done when the club stands.
    Task<> SetDataAsync(std::shared_ptr<LiveStartInfo> startInfo);

private:
    Wired<Node> _ownerPanel{this, "_ownerPanel"};
    Wired<ProfileView> _profile{this, "_profile"};
    Wired<Button> _liveViewButton{this, "_liveViewButton"};
    Wired<Button> _itemListButton{this, "_itemListButton"};
    Wired<Camera> _clubCamera{this, "_clubCamera"};
};
