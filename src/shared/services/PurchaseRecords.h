#pragma once

#include "core/Record.h"
#include "shared/objects/MissionTypes.h"
#include "shared/objects/Reward.h"
#include "shared/objects/Voltage.h"

enum class PurchaseType { Consumable, Subscription, DailyBox };
const EnumTable& DescribeEnum(PurchaseType);

namespace Shared::Services {

// What all products of the diamond shop have in common.
struct PurchaseItemBase {
    int Id = 0;
    std::string ProductId; // the product's id in the app store
    std::string Name;
    int Price = 0;

    std::string ImagePath() const;

    static const RecordTable<PurchaseItemBase>& Describe();
};

// A product that is not a subscription, such as diamonds or a daily box.
struct ConsumablePurchaseItem : PurchaseItemBase {
    std::string Description;
    Date EndAt;
    bool IsCampaign = false;
    int PurchaseCount = 0;
    int LimitCount = 0;          // how often the player can buy the product in one period of ResetType; 0: no limit
    std::string SpecialCategory; // the shop's tab for this product; empty for plain diamonds
    std::vector<Objects::Reward> Rewards;
    DateSelectCategory ResetType{};
    int ResetValue = 0;
    PurchaseType Type{};
    std::optional<Date> ExpireAt; // only for a daily box that the player has bought: when its deliveries end

    static const RecordTable<ConsumablePurchaseItem>& Describe();
};

struct SubscriptionPurchaseItem : PurchaseItemBase {
    // the id of the reward that comes after RewardRestCount more months; 0 or less if there is none
    int NextRewardId = 0;
    int RewardRestCount = 0;

    static const RecordTable<SubscriptionPurchaseItem>& Describe();
};

// The player's age and spending this month, which limit what they can still buy.
struct ChargeResponse {
    int Age = 0;
    int ChargeThisMonth = 0;

    static const RecordTable<ChargeResponse>& Describe();
};

// The products that the diamond shop offers.
struct PurchaseItems {
    std::vector<ConsumablePurchaseItem> Consumables;
    std::vector<SubscriptionPurchaseItem> Subscriptions;
    std::optional<ChargeResponse> Charge; // absent until the player has given a date of birth

    static const RecordTable<PurchaseItems>& Describe();
};

// What a confirmed purchase has changed.
struct ConsumablePurchaseResponse {
    OrderedMap<int, int> Stocks; // the new amounts, by stock id
    std::optional<ChargeResponse> Charge;
    OrderedMap<int, int> PurchaseCounts; // by PurchaseItemBase::Id
    OrderedMap<int, Date> ExpiresAt;     // by PurchaseItemBase::Id

    static const RecordTable<ConsumablePurchaseResponse>& Describe();
};

struct SubscriptionResponse {
    std::optional<Date> ExpireAt; // the subscription is running while this date lies in the future
    int NextRewardId = 0;
    int RewardRestCount = 0;

    static const RecordTable<SubscriptionResponse>& Describe();
};

struct RecoveryVoltageResponse {
    Objects::Voltage Voltage;
    OrderedMap<int, int> Stocks;

    static const RecordTable<RecoveryVoltageResponse>& Describe();
};

} // namespace Shared::Services
