#pragma once

#include "core/Record.h"

namespace Engine {

// What the store's stand-in gives for a purchase, and the server checks: its JSON and its signature (HMAC-SHA256
// with the key of `ServiceSettings`), each as Base64url, with a dot between them.
struct StoreReceipt {
    std::string ProductId;
    std::string TransactionId;
    Date PurchaseDate;          // UTC
    std::optional<Date> Expiry; // of a subscription

    std::string Sign() const;
    // Nothing for a text that the store has not signed.
    static std::optional<StoreReceipt> Verify(std::string_view text);

    static const RecordTable<StoreReceipt>& Describe();
};

} // namespace Engine
