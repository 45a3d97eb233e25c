#include "features/events/raid/GaugeMilestone.h"

#include "engine/layout/CloneShown.h"
#include "master/events/RaidBossMaster.h"
#include "shared/services/EventData.h"
#include "ui/gauges/Gauge.h"

using Shared::Services::RaidBossInfo;

REGISTER_COMPONENT(GaugeMilestone);

void GaugeMilestone::Initialize(const std::vector<float>& milestoneAmountRates)
{
    for (const Ref<Node>& former : std::exchange(_milestones, {}))
        former->Destroy();
    for (const float rate : milestoneAmountRates) {
        if (rate == 0 || rate == 1)
            continue;
        const Ref<Node> mark = _milestones.emplace_back(CloneShown(_milestoneBase->GetNode()));
        mark->GetRect()->SetAnchors({rate, 0.5f}, {rate, 0.5f});
    }
}

void GaugeMilestone::Initialize(const RaidBossInfo& bossInfo)
{
    std::vector<float> rates;
    for (const RaidBossHpBonusMaster* line : RaidBossHpBonusMaster::GetList()) {
        if (line->AggregationId != bossInfo.BossId)
            continue;
        const float rate = bossInfo.Master()->GetHpRate(static_cast<float>(line->Hp));
        rates.push_back(RaidBossInfo::IsIncreaseHpMode() ? 1 - rate : rate);
    }
    Initialize(rates);
}

void GaugeMilestone::SetFillAmount(float amount)
{
    _gauge->SetFillAmount(amount);
}
