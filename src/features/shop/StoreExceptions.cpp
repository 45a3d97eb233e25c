#include "features/shop/StoreExceptions.h"

#include "core/Enum.h"

IAPInitializationFailureException::IAPInitializationFailureException(StoreStartFailure reason)
    : std::runtime_error(EnumName(reason)), Reason(reason)
{
}

IAPPurchaseFailureException::IAPPurchaseFailureException(const std::string& productId, StoreProductPtr product,
                                                         PurchaseFailure reason)
    : std::runtime_error(fmt::format("ProductId: {} Reason: {}", productId, EnumName(reason))),
      Product(std::move(product)),
      Reason(reason)
{
}

DeferredPurchaseSelectedException::DeferredPurchaseSelectedException(StoreProductPtr product)
    : std::runtime_error("The purchase was deferred"), Product(std::move(product))
{
}
