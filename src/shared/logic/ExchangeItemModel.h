#pragma once

#include "core/OrderedMap.h"
#include "master/items/ExchangeMaster.h"

struct CardMaster;

// An offer as it stands for the player. The shop's screen and the server go by the same rules.
class ExchangeItemModel {
public:
    // By offer, since its last reset.
    using Counts = OrderedMap<int, int>;

    ExchangeItemModel(const ExchangeItemMaster* master, int exchangedCount);

    // What the shop offers now, in the order of the table. Offers that wait for others to sell out are left out.
    static std::vector<ExchangeItemModel> OffersOf(const ExchangeMaster* shop, const Counts& counts);
    // False for what cannot be had twice and is owned.
    static bool AllowShow(const ExchangeItemMaster* master);
    static std::string GetCategory(const ExchangeItemMaster* master);

    // The largest int stands for no limit. It may be below 0.
    int RemainingCount() const;
    bool IsSoldOut() const { return RemainingCount() < 1; }
    // Once.
    bool CanExchange() const;
    // How often at one go. A stock that stands in for the price counts only when the price's own buys nothing, so that
    // the highest number never reaches into paid diamonds unawares.
    int MaxExchangeableCount() const;
    // The card that the player must get first; null when there is none.
    const CardMaster* GetConditionCard() const;

    void UpdateCount(int added) { ExchangedCount += added; }

    const ExchangeItemMaster* Master;
    // The tab under which it is listed.
    std::string Category;
    int ExchangedCount;
};
