#include "features/cards/list/CardListSaveData.h"

#include "core/RecordTable.h"
#include "core/Strings.h"

#include <fmt/ranges.h>

const RecordTable<CardListSaveData>& CardListSaveData::Describe()
{
    static const RecordTable<CardListSaveData> table{
        "CardListSaveData",
        {"_version", &CardListSaveData::_version},
        {"SortFilterSetting", SortFilterMember},
        {"_eventBonusMatchTypeFilterString", &CardListSaveData::_eventBonusMatchTypeFilterString},
    };
    return table;
}

void CardListSaveData::OnBeforeSerialize()
{
    _eventBonusMatchTypeFilterString = fmt::to_string(fmt::join(EventBonusMatchTypeFilter, ","));
}

void CardListSaveData::OnAfterDeserialize()
{
    EventBonusMatchTypeFilter.clear();
    for (const std::string& part : Split(_eventBonusMatchTypeFilterString, ','))
        if (const auto index = ParseInt(part))
            EventBonusMatchTypeFilter.insert(*index);
    if (EventBonusMatchTypeFilter.empty())
        EventBonusMatchTypeFilter = {0};

    if (std::exchange(_version, CurrentVersion) < CurrentVersion)
        SortFilter.reset();
}
