#pragma once

#include "engine/canvas/Rect.h"

class Gauge;

namespace Shared::Services {
struct RaidBossInfo;
}

// The gauge of a boss's health, with a mark at each point that brings a reward.
class GaugeMilestone : public Component {
public:
    // `milestoneAmountRates` are the positions of the marks, from 0 to 1. No mark is shown at 0 and at 1, the ends of
    // the gauge.
    void Initialize(const std::vector<float>& milestoneAmountRates);
    void Initialize(const Shared::Services::RaidBossInfo& bossInfo);

    void SetFillAmount(float amount);

private:
    Wired<Gauge> _gauge{this, "_gauge"};
    Wired<Rect> _milestoneBase{this, "_milestoneBase"};
    std::vector<Ref<Node>> _milestones;
};
