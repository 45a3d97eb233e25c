#pragma once

#include "core/Record.h"
#include "framework/savedata/SaveData.h"

// The store's transactions that analytics has heard of.
struct ReportedRevenueSaveData : Orvel::SaveData::SaveData<ReportedRevenueSaveData> {
    // The latest ones; older subscriptions have long run out.
    static constexpr std::size_t KeptCount = 50;

    std::vector<std::string> TransactionIds;

    // Saves. False when it was there already.
    bool Add(const std::string& transactionId);

    static const RecordTable<ReportedRevenueSaveData>& Describe();
};
