#include "shared/services/PurchaseRecords.h"

#include "core/Format.h"
#include "core/RecordTable.h"

const EnumTable& DescribeEnum(PurchaseType)
{
    using enum PurchaseType;
    static const EnumTable table{
        {Consumable, "Consumable", "通常消費型"},
        {Subscription, "Subscription", "訂閱"},
        {DailyBox, "DailyBox", "消費型每日BOX"},
    };
    return table;
}

namespace Shared::Services {

const RecordTable<PurchaseItemBase>& PurchaseItemBase::Describe()
{
    static const RecordTable<PurchaseItemBase> table{
        "PurchaseItemBase",
        {0, "Id", &PurchaseItemBase::Id},
        {1, "ProductId", &PurchaseItemBase::ProductId},
        {2, "Name", &PurchaseItemBase::Name},
        {3, "Price", &PurchaseItemBase::Price},
    };
    return table;
}

const RecordTable<ConsumablePurchaseItem>& ConsumablePurchaseItem::Describe()
{
    static const RecordTable<ConsumablePurchaseItem> table{
        "ConsumablePurchaseItem",
        BaseRecord<PurchaseItemBase>(),
        {4, "Description", &ConsumablePurchaseItem::Description},
        {5, "EndAt", &ConsumablePurchaseItem::EndAt},
        {6, "IsCampaign", &ConsumablePurchaseItem::IsCampaign},
        {7, "PurchaseCount", &ConsumablePurchaseItem::PurchaseCount},
        {8, "LimitCount", &ConsumablePurchaseItem::LimitCount},
        {9, "SpecialCategory", &ConsumablePurchaseItem::SpecialCategory},
        {10, "Rewards", &ConsumablePurchaseItem::Rewards},
        {11, "ResetType", &ConsumablePurchaseItem::ResetType},
        {12, "ResetValue", &ConsumablePurchaseItem::ResetValue},
        {13, "Type", &ConsumablePurchaseItem::Type},
        {14, "ExpireAt", &ConsumablePurchaseItem::ExpireAt},
    };
    return table;
}

const RecordTable<SubscriptionPurchaseItem>& SubscriptionPurchaseItem::Describe()
{
    static const RecordTable<SubscriptionPurchaseItem> table{
        "SubscriptionPurchaseItem",
        BaseRecord<PurchaseItemBase>(),
        {4, "NextRewardId", &SubscriptionPurchaseItem::NextRewardId},
        {5, "RewardRestCount", &SubscriptionPurchaseItem::RewardRestCount},
    };
    return table;
}

const RecordTable<ChargeResponse>& ChargeResponse::Describe()
{
    static const RecordTable<ChargeResponse> table{
        "ChargeResponse",
        {0, "Age", &ChargeResponse::Age},
        {1, "ChargeThisMonth", &ChargeResponse::ChargeThisMonth},
    };
    return table;
}

const RecordTable<PurchaseItems>& PurchaseItems::Describe()
{
    static const RecordTable<PurchaseItems> table{
        "PurchaseItems",
        {0, "Consumables", &PurchaseItems::Consumables},
        {1, "Subscriptions", &PurchaseItems::Subscriptions},
        {2, "Charge", &PurchaseItems::Charge},
    };
    return table;
}

const RecordTable<ConsumablePurchaseResponse>& ConsumablePurchaseResponse::Describe()
{
    static const RecordTable<ConsumablePurchaseResponse> table{
        "ConsumablePurchaseResponse",
        {0, "Stocks", &ConsumablePurchaseResponse::Stocks},
        {1, "Charge", &ConsumablePurchaseResponse::Charge},
        {2, "PurchaseCounts", &ConsumablePurchaseResponse::PurchaseCounts},
        {3, "ExpiresAt", &ConsumablePurchaseResponse::ExpiresAt},
    };
    return table;
}

const RecordTable<SubscriptionResponse>& SubscriptionResponse::Describe()
{
    static const RecordTable<SubscriptionResponse> table{
        "SubscriptionResponse",
        {0, "ExpireAt", &SubscriptionResponse::ExpireAt},
        {1, "NextRewardId", &SubscriptionResponse::NextRewardId},
        {2, "RewardRestCount", &SubscriptionResponse::RewardRestCount},
    };
    return table;
}

const RecordTable<RecoveryVoltageResponse>& RecoveryVoltageResponse::Describe()
{
    static const RecordTable<RecoveryVoltageResponse> table{
        "RecoveryVoltageResponse",
        {0, "Voltage", &RecoveryVoltageResponse::Voltage},
        {1, "Stocks", &RecoveryVoltageResponse::Stocks},
    };
    return table;
}

std::string PurchaseItemBase::ImagePath() const
{
    return Format("ondemand/purchase/purchase_{0:000}.jpg", Id);
}

} // namespace Shared::Services
