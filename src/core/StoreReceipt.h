#pragma once

#include "core/Record.h"

namespace Engine {

// Proves a purchase. The stand-in for the store issues it, and the server verifies it. As a text, it consists of its
// JSON and its signature (HMAC-SHA256 with the key from ServiceSettings), both as Base64url, with a dot between them.
struct StoreReceipt {
    std::string ProductId;
    std::string TransactionId;
    Date PurchaseDate;          // UTC
    std::optional<Date> Expiry; // when a subscription ends; empty for other articles

    std::string Sign() const;
    // Empty when the text has no valid signature of the store.
    static std::optional<StoreReceipt> Verify(std::string_view text);

    static const RecordTable<StoreReceipt>& Describe();
};

} // namespace Engine
