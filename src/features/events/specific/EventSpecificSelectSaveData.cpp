#include "features/events/specific/EventSpecificSelectSaveData.h"

#include "core/RecordTable.h"
#include "master/events/EventBonusMasters.h"

const RecordTable<EventSpecificSelectSaveData>& EventSpecificSelectSaveData::Describe()
{
    static const RecordTable<EventSpecificSelectSaveData> table{
        "EventSpecificSelectSaveData",
        {"AggregationId", &EventSpecificSelectSaveData::AggregationId},
    };
    return table;
}

const EventMedleySetlistMaster* EventSpecificSelectSaveData::Setlist() const
{
    const auto* setlist = EventMedleySetlistMaster::GetOrDefault(AggregationId);
    return setlist && setlist->IsValidTerm() ? setlist : nullptr;
}
