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
    const auto open = EventMedleySetlistMaster::Where([](const auto* setlist) { return setlist->IsValidTerm(); });
    const auto chosen = std::ranges::find(open, AggregationId, &EventMedleySetlistMaster::AggregationPrimaryKey);
    if (chosen != open.end())
        return *chosen;
    return open.empty() ? nullptr : *std::ranges::min_element(open, {}, &EventMedleySetlistMaster::Order);
}
