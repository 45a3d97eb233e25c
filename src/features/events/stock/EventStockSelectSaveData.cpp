#include "features/events/stock/EventStockSelectSaveData.h"

#include "core/RecordTable.h"

const RecordTable<EventStockSelectSaveData>& EventStockSelectSaveData::Describe()
{
    static const RecordTable<EventStockSelectSaveData> table{
        "EventStockSelectSaveData",
        {"Multiplier", &EventStockSelectSaveData::Multiplier},
    };
    return table;
}
