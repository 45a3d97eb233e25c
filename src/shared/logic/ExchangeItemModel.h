#pragma once

#include "core/OrderedMap.h"
#include "master/items/ExchangeMaster.h"

struct CardMaster;

// An offer of an exchange shop, with the rules for what the player can do with it now. The shop's screen and the server
// both use this class.
class ExchangeItemModel {
public:
    // How often the player has taken each offer since its last reset, by offer id.
    using Counts = OrderedMap<int, int>;

    ExchangeItemModel(const ExchangeItemMaster* master, int exchangedCount);

    // Returns what the shop offers now, in the order of the table. Leaves out offers that stay hidden until other
    // offers are sold out.
    static std::vector<ExchangeItemModel> OffersOf(const ExchangeMaster* shop, const Counts& counts);
    // False when the player owns what is offered, and cannot have it twice. Always true for movies.
    static bool AllowShow(const ExchangeItemMaster* master);
    static std::string GetCategory(const ExchangeItemMaster* master);

    // How many more times the player may take the offer. The largest int means that there is no limit. The result is
    // negative when the player has already exceeded the limit.
    int RemainingCount() const;
    bool IsSoldOut() const { return RemainingCount() < 1; }
    // Whether the offer is not sold out, and the player can pay for it. Does not check GetConditionCard().
    bool CanExchange() const;
    // How many times the player can take the offer in one go. Some stocks have a substitute: for example, paid diamonds
    // can replace free diamonds. Substitutes are included only if the player cannot pay even once without them. So
    // nobody spends paid diamonds by mistake when choosing the highest number.
    int MaxExchangeableCount() const;
    // Returns the card that the player must get before this offer; null when no card is missing.
    const CardMaster* GetConditionCard() const;

    void UpdateCount(int added) { ExchangedCount += added; }

    const ExchangeItemMaster* Master;
    // The name of the tab that lists the offer.
    std::string Category;
    int ExchangedCount;
};
