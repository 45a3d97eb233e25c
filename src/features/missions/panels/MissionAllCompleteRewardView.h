#pragma once

#include "engine/scene/Component.h"

class LoopText;
class MissionStampAnimation;
class RewardIcon;
struct MissionPanelMaster;

namespace Shared::Services {
struct MissionPanel;
}

class MissionAllCompleteRewardView : public Component {
public:
    // `status` is the player's progress. It is null if the server has sent none for this panel.
    void SetData(const MissionPanelMaster* panel, const Shared::Services::MissionPanel* status);
    Task<> PlayJustCompleteAnimationAsync(const MissionPanelMaster* panel);

private:
    Wired<RewardIcon> _icon{this, "_icon"};
    Wired<LoopText> _name{this, "_name"};
    Wired<LoopText> _condition{this, "_condition"};
    Wired<Node> _completed{this, "_completed"};
    Wired<MissionStampAnimation> _justCompleteAnimation{this, "_justCompleteAnimation"};
    Wired<RewardIcon> _animationIcon{this, "_animationIcon"};
};
