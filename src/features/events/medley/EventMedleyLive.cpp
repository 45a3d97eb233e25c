#include "features/events/medley/EventMedleyLive.h"

#include "master/events/EventAggregationMaster.h"
#include "master/events/EventBonusMasters.h"

class EventMedleySelectPresenter;

LiveKind::MusicInfo EventMedleyLive::GetMusicInfo(const LiveStartInfo&) const
{
    return {SetlistMaster->Name};
}

int EventMedleyLive::EventAggregationId() const
{
    const auto* aggregation = SetlistMaster->Aggregation();
    return aggregation ? aggregation->Id : 0;
}

const IParameterBonusMaster* EventMedleyLive::ParameterBonusMaster() const
{
    return SetlistMaster;
}

Type EventMedleyLive::BackSceneType() const
{
    return Type::Of<EventMedleySelectPresenter>();
}
