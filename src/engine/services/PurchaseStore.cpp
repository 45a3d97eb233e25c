#include "engine/services/PurchaseStore.h"

#include "core/Enum.h"

namespace Engine {

const EnumTable& DescribeEnum(StoreStartFailure)
{
    using enum StoreStartFailure;
    static const EnumTable table{
        {PurchasingUnavailable, "PurchasingUnavailable"},
        {NoProductsAvailable, "NoProductsAvailable"},
        {AppNotKnown, "AppNotKnown"},
    };
    return table;
}

const EnumTable& DescribeEnum(PurchaseFailure)
{
    using enum PurchaseFailure;
    static const EnumTable table{
        {PurchasingUnavailable, "PurchasingUnavailable"},
        {ExistingPurchasePending, "ExistingPurchasePending"},
        {ProductUnavailable, "ProductUnavailable"},
        {SignatureInvalid, "SignatureInvalid"},
        {UserCancelled, "UserCancelled"},
        {PaymentDeclined, "PaymentDeclined"},
        {DuplicateTransaction, "DuplicateTransaction"},
        {Unknown, "Unknown"},
    };
    return table;
}

} // namespace Engine
