#pragma once

#include "master/MasterBase.h"
#include "master/items/RequiredStock.h"
#include "shared/ClientTypes.h"
#include "shared/objects/MissionTypes.h"
#include "shared/objects/Reward.h"

struct ExchangeItemMaster;

// An exchange shop. It is open as long as its items are.
struct ExchangeMaster : MasterBase<int, ExchangeMaster> {
    int Id = 0;
    std::string Name;
    bool IsTabVisible = false;
    bool IsPollingPlace = false; // its items are candidates of a vote
    std::string CategoryName;
    int Order = 0;
    bool IsSecret = false;
    std::string SecretName;
    int DeliveryEffectId = 0; // above 0: rewards arrive on DeliveryDate
    Date DeliveryDate;
    bool ShowPollingGauge = false;
    std::vector<std::string> GaugeColorCodes;

    std::vector<const ExchangeItemMaster*> GetItems() const;
    // These two throw for a shop without items.
    Date StartDate() const;
    Date EndDate() const;
    // The ids of the stocks that its current items cost, each once.
    std::vector<int> GetRequiredStocks() const;

    // Client only.
    TextureTask GetBannerImageAsync() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<ExchangeMaster>& Describe();
};

// An offer of an exchange shop. A cost with an amount of 0 or less is none.
struct ExchangeItemMaster : MasterBase<int, ExchangeItemMaster> {
    int Id = 0;
    int ExchangePrimaryKey = 0;
    ::RewardCategory RewardCategory{};
    int RewardId = 0;
    int RewardAmount = 0;
    int ExchangeCount = 0; // per period; 0: no limit
    DateSelectCategory ResetType{};
    int ResetValue = 0;
    bool Recommend = false;
    Date StartDate;
    Date EndDate;
    int RequiredStockId1 = 0;
    int RequiredAmount1 = 0;
    int RequiredStockId2 = 0;
    int RequiredAmount2 = 0;
    int RequiredStockId3 = 0;
    int RequiredAmount3 = 0;
    int RequiredStockId4 = 0;
    int RequiredAmount4 = 0;
    std::vector<int> PrerequisiteItems; // must be sold out before it is listed

    const ExchangeMaster* Exchange() const;

    std::vector<RequiredStock> GetRequiredStocks() const;
    // A card comes singly, and as a duplicate when the player has it.
    Shared::Objects::Reward ToReward() const;

    // Client only.
    TextureTask GetPollingPlaceCandidateImage() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<ExchangeItemMaster>& Describe();
};
