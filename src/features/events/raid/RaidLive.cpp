#include "features/events/raid/RaidLive.h"

#include "master/events/EventAggregationMaster.h"
#include "master/events/RaidBossMaster.h"

class RaidBossSelectPresenter;

std::shared_ptr<LiveKind> RaidLive::Against(const ::RaidBossMaster* boss)
{
    return boss ? std::make_shared<RaidLive>(boss) : std::make_shared<LiveKind>();
}

std::string RaidLive::Title(const LiveStartInfo&) const
{
    return _boss->Name;
}

int RaidLive::EventAggregationId() const
{
    const auto* aggregation = _boss->Aggregation();
    return aggregation ? aggregation->Id : 0;
}

const IParameterBonusMaster* RaidLive::ParameterBonusMaster() const
{
    return _boss;
}

Type RaidLive::BackSceneType() const
{
    return Type::Of<RaidBossSelectPresenter>();
}
