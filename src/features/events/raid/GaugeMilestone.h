#pragma once

#include "engine/canvas/Rect.h"

class Gauge;

namespace Shared::Services {
struct RaidBossInfo;
}

// A boss's gauge, with a mark at each line that brings a reward.
class GaugeMilestone : public Component {
public:
    // The two ends get no mark.
    void Initialize(const std::vector<float>& milestoneAmountRates);
    void Initialize(const Shared::Services::RaidBossInfo& bossInfo);

    void SetFillAmount(float amount);

private:
    Wired<Gauge> _gauge{this, "_gauge"};
    Wired<Rect> _milestoneBase{this, "_milestoneBase"};
    std::vector<Ref<Node>> _milestones;
};
