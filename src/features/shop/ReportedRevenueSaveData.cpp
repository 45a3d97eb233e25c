#include "features/shop/ReportedRevenueSaveData.h"

#include "core/RecordTable.h"

bool ReportedRevenueSaveData::Add(const std::string& transactionId)
{
    if (std::ranges::count(TransactionIds, transactionId) > 0)
        return false;
    TransactionIds.push_back(transactionId);
    if (TransactionIds.size() > KeptCount)
        TransactionIds.erase(TransactionIds.begin());
    Save();
    return true;
}

const RecordTable<ReportedRevenueSaveData>& ReportedRevenueSaveData::Describe()
{
    static const RecordTable<ReportedRevenueSaveData> table{
        "ReportedRevenueSaveData",
        {"TransactionIds", &ReportedRevenueSaveData::TransactionIds},
    };
    return table;
}
