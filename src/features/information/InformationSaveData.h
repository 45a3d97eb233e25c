#pragma once

#include "core/OrderedSet.h"
#include "framework/savedata/SaveData.h"
#include "shared/objects/Information.h"

// The notices that have been read on this device.
struct InformationSaveData : Orvel::SaveData::SaveData<InformationSaveData> {
    using Information = Shared::Objects::Information;

    OrderedSet<std::int64_t> ReadInformationIds;

    bool IsRead(const Information& information) const { return ReadInformationIds.contains(information.Id); }

    // Both save.
    void MarkAsRead(const std::vector<Information>& notices);
    // Forgets those that the server no longer lists.
    void RemoveOld(const std::vector<Information>& allNotices);

    static const RecordTable<InformationSaveData>& Describe();
};
