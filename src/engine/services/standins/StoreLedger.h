#pragma once

#include "core/StoreReceipt.h"

namespace Engine {

// What the store's stand-in remembers from one run to the next, in "store.json" of the data folder.
struct StoreLedger {
    struct Product {
        std::string Id;
        double Price = 0;

        static const RecordTable<Product>& Describe();
    };

    enum class State { Deferred = 0, Open = 1, Confirmed = 2 };

    // At most one for each product. A confirmed one is a subscription that runs.
    struct Transaction {
        StoreReceipt Receipt;
        State Status = State::Open;

        static const RecordTable<Transaction>& Describe();
    };

    // Without the subscriptions that have run out by `now`.
    static StoreLedger Load(Date now);
    void Save() const;

    // Takes a product that is new into the range, at the price of the settings.
    double PriceOf(const std::string& productId);
    Transaction* Find(std::string_view productId);

    std::vector<Product> Products;
    std::vector<Transaction> Transactions;

    static const RecordTable<StoreLedger>& Describe();
};

} // namespace Engine
