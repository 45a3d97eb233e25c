#pragma once

#include "core/StoreReceipt.h"

namespace Engine {

// What the store's stand-in remembers from one run to the next, in "store.json" of the data folder.
struct StoreLedger {
    enum class State { Deferred = 0, Open = 1, Confirmed = 2 };

    // At most one for each product. A confirmed one is a subscription that runs.
    struct Transaction {
        StoreReceipt Receipt;
        State Status = State::Open;

        static const RecordTable<Transaction>& Describe();
    };

    // What was to be paid later is paid after this time.
    static constexpr int SecondsUntilPaid = 10;

    // Without the subscriptions that have run out by `now`.
    static StoreLedger Load(Date now);
    void Save() const;

    Transaction* Find(std::string_view productId);

    std::vector<Transaction> Transactions;

    static const RecordTable<StoreLedger>& Describe();
};

} // namespace Engine
