#include "features/events/common/EventTipsSaveData.h"

#include "core/RecordTable.h"
#include "master/events/EventMaster.h"

const RecordTable<EventTipsSaveData>& EventTipsSaveData::Describe()
{
    static const RecordTable<EventTipsSaveData> table{
        "EventTipsSaveData",
        {"_displayedEventIds", &EventTipsSaveData::DisplayedEventIds},
    };
    return table;
}

bool EventTipsSaveData::IsDisplayed(int eventId) const
{
    return std::ranges::count(DisplayedEventIds, eventId) > 0;
}

void EventTipsSaveData::SetDisplayed(int eventId)
{
    std::erase_if(DisplayedEventIds, [](int id) {
        const EventMaster* event = EventMaster::GetOrDefault(id);
        return !event || !event->IsValidTerm();
    });
    DisplayedEventIds.push_back(eventId);
    Save();
}
