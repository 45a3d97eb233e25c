#pragma once

#include "core/StoreReceipt.h"

namespace Engine {

// The purchases that the store's stand-in remembers from one run to the next. They are stored in "store.json" in the
// data folder.
struct StoreLedger {
    enum class State { Deferred = 0, Open = 1, Confirmed = 2 };

    // A purchase that is not confirmed yet, or a subscription that is still active. There is at most one transaction
    // for each product.
    struct Transaction {
        StoreReceipt Receipt;
        State Status = State::Open;

        static const RecordTable<Transaction>& Describe();
    };

    // A deferred purchase counts as paid after this time.
    static constexpr int SecondsUntilPaid = 10;

    // Leaves out confirmed subscriptions that have ended by `now`.
    static StoreLedger Load(Date now);
    void Save() const;

    Transaction* Find(std::string_view productId);

    std::vector<Transaction> Transactions;

    static const RecordTable<StoreLedger>& Describe();
};

} // namespace Engine
