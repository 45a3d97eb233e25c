#pragma once

#include "engine/widgets/Button.h"
#include "features/missions/IMissionDetailExtensions.h"

class MissionStampAnimation;
class RewardIcon;
class UsingNumberGauge;

namespace Engine {
class Label;
}

// The row of one mission.
class MissionDetailView : public Component {
public:
    // The width for which the stamps are drawn.
    static constexpr float DefaultWidth = 724;
    static constexpr float JustCompleteAnimationDefaultScale = 4.75f;

    // Done after the stamp of a mission that is just complete. `canReceive`: its step is open.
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
