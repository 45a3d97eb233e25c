#include "features/information/InformationSaveData.h"

#include "core/RecordTable.h"

void InformationSaveData::MarkAsRead(const std::vector<Information>& notices)
{
    for (const Information& notice : notices)
        ReadInformationIds.insert(notice.Id);
    Save();
}

void InformationSaveData::RemoveOld(const std::vector<Information>& allNotices)
{
    OrderedSet<std::int64_t> stillListed;
    for (const Information& notice : allNotices) {
        if (IsRead(notice))
            stillListed.insert(notice.Id);
    }
    ReadInformationIds = std::move(stillListed);
    Save();
}

const RecordTable<InformationSaveData>& InformationSaveData::Describe()
{
    static const RecordTable<InformationSaveData> table{
        "InformationSaveData",
        {"_readInformationIds", &InformationSaveData::ReadInformationIds},
    };
    return table;
}
