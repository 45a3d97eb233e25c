#include "engine/services/standins/StoreLedger.h"

#include "core/Files.h"
#include "core/Json.h"
#include "core/Log.h"
#include "core/Places.h"
#include "core/RecordTable.h"

namespace Engine {

namespace {

std::filesystem::path LedgerFile()
{
    return Places::Data() / "store.json";
}

// When the file is damaged, returns an empty ledger, so that the store can still be used.
StoreLedger Read(const std::filesystem::path& file)
{
    try {
        return FromJson<StoreLedger>(ReadTextFile(file, IfMissing::Silent).value_or("{}"));
    } catch (const SerializationError& error) {
        LOG_WARNING("{} is damaged: {}", file.string(), error.what());
        SetFileAside(file);
        return {};
    }
}

} // namespace

StoreLedger StoreLedger::Load(Date now)
{
    StoreLedger ledger = Read(LedgerFile());
    std::erase_if(ledger.Transactions, [now](const Transaction& transaction) {
        return transaction.Status == State::Confirmed && transaction.Receipt.Expiry <= now;
    });
    return ledger;
}

void StoreLedger::Save() const
{
    WriteTextFile(LedgerFile(), ToJson(*this), FileAccess::OwnerOnly);
}

StoreLedger::Transaction* StoreLedger::Find(std::string_view productId)
{
    for (Transaction& transaction : Transactions)
        if (transaction.Receipt.ProductId == productId)
            return &transaction;
    return nullptr;
}

const RecordTable<StoreLedger::Transaction>& StoreLedger::Transaction::Describe()
{
    static const RecordTable<Transaction> table{
        "StoreLedgerTransaction",
        {"Receipt", &Transaction::Receipt},
        {"Status", &Transaction::Status},
    };
    return table;
}

const RecordTable<StoreLedger>& StoreLedger::Describe()
{
    static const RecordTable<StoreLedger> table{"StoreLedger", {"Transactions", &StoreLedger::Transactions}};
    return table;
}

} // namespace Engine
