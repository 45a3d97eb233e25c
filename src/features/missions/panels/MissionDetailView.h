#pragma once

#include "engine/widgets/Button.h"
#include "features/missions/IMissionDetailExtensions.h"

class MissionStampAnimation;
class RewardIcon;
class UsingNumberGauge;

namespace Engine {
class Label;
}

// The row of one mission on a panel.
class MissionDetailView : public Component {
public:
    // The row width for which the stamps have the right size. In rows of another width, the stamps are scaled.
    static constexpr float DefaultWidth = 724;
    static constexpr float JustCompleteAnimationDefaultScale = 4.75f;

    // If the mission has just been completed, plays the stamp. The task ends when the stamp is over. `canReceive` is
    // false while the mission's panel is locked. The reward of a completed mission then cannot be collected yet.
    Task<> SetDataAsync(const MissionDetailMaster* mission, int currentValue, bool isJustComplete, bool canReceive,
                        MissionData data);
    Task<> PlayJustCompleteAnimationAsync(float scale);

    bool IsCompleted() const { return _isCompleted; }
    Ref<Button> GetButton() const { return _button; }

private:
    void ShowStartDate(const std::string& command);

    Wired<Label> _title{this, "_title"};
    Wired<Label> _description{this, "_description"};
    Wired<RewardIcon> _rewardIcon{this, "_rewardIcon"};
    Wired<UsingNumberGauge> _gauge{this, "_gauge"};
    Wired<Node> _completed{this, "_completed"};
    Wired<Node> _toBeReceived{this, "_toBeReceived"};
    Wired<Button> _button{this, "_button"};
    Wired<MissionStampAnimation> _justCompleteAnimation{this, "_justCompleteAnimation"};
    Wired<Label> _startDateText{this, "_startDateText"};
    Subscription _press;
    bool _isCompleted = false;
};
