#pragma once

#include "core/Record.h"
#include "framework/savedata/SaveData.h"

// The store's transactions that have been reported to analytics as revenue.
struct ReportedRevenueSaveData : Orvel::SaveData::SaveData<ReportedRevenueSaveData> {
    // How many transactions are remembered. The store does not report older transactions again, because their
    // subscriptions ended long ago.
    static constexpr std::size_t KeptCount = 50;

    std::vector<std::string> TransactionIds;

    // Remembers the transaction, and saves. Returns false when it was remembered already.
    bool Add(const std::string& transactionId);

    static const RecordTable<ReportedRevenueSaveData>& Describe();
};
