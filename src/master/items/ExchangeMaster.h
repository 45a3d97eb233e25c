#pragma once

#include "master/MasterBase.h"
#include "master/items/RequiredStock.h"
#include "shared/ClientTypes.h"
#include "shared/objects/MissionTypes.h"
#include "shared/objects/Reward.h"

struct ExchangeItemMaster;

// An exchange shop. It is open from the first StartDate to the last EndDate of its items.
struct ExchangeMaster : MasterBase<int, ExchangeMaster> {
    int Id = 0;
    std::string Name;
    bool IsTabVisible = false;
    bool IsPollingPlace = false; // the shop is a vote, and its items are the candidates
    std::string CategoryName;
    int Order = 0;
    bool IsSecret = false;
    std::string SecretName;
    int DeliveryEffectId = 0; // the animation with which purchases arrive on DeliveryDate; 0: they arrive at once
    Date DeliveryDate;
    bool ShowPollingGauge = false;
    std::vector<std::string> GaugeColorCodes;

    std::vector<const ExchangeItemMaster*> GetItems() const;
    // StartDate() and EndDate() throw for a shop without items.
    Date StartDate() const;
    Date EndDate() const;
    // The ids of all stocks that the shop takes as payment at present, without repetitions.
    std::vector<int> GetRequiredStocks() const;

    // Only the client has this function.
    TextureTask GetBannerImageAsync() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<ExchangeMaster>& Describe();
};

// An item that an exchange shop offers. Its price has up to four parts. A part with an amount of 0 or less is not used.
struct ExchangeItemMaster : MasterBase<int, ExchangeItemMaster> {
    int Id = 0;
    int ExchangePrimaryKey = 0;
    ::RewardCategory RewardCategory{};
    int RewardId = 0;
    int RewardAmount = 0;
    int ExchangeCount = 0; // how often a player can buy the item in one period of ResetType; 0: no limit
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
    std::vector<int> PrerequisiteItems; // this item is hidden as long as the player can still buy any of these items

    const ExchangeMaster* Exchange() const;

    std::vector<RequiredStock> GetRequiredStocks() const;
    // What the player gets for one purchase. A card always comes once, whatever RewardAmount says, and as a spare copy
    // if the player owns it already. If the player cannot use another copy, the amount in the result is 0.
    Shared::Objects::Reward ToReward() const;

    // Only the client has this function.
    TextureTask GetPollingPlaceCandidateImage() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<ExchangeItemMaster>& Describe();
};
