#pragma once

#include "core/OrderedSet.h"
#include "framework/savedata/SaveData.h"
#include "shared/objects/Information.h"

struct InformationSaveData : Orvel::SaveData::SaveData<InformationSaveData> {
    using Information = Shared::Objects::Information;

    OrderedSet<std::int64_t> ReadInformationIds;

    bool IsRead(const Information& information) const { return ReadInformationIds.contains(information.Id); }

    // MarkAsRead() and RemoveOld() also save this record.
    void MarkAsRead(const std::vector<Information>& notices);
    // Removes the ids of notices that the server no longer lists.
    void RemoveOld(const std::vector<Information>& allNotices);

    static const RecordTable<InformationSaveData>& Describe();
};
