#pragma once

#include "shared/objects/Inventory.h"

#include <span>

struct RewardMaster;
struct StockMaster;

namespace Server {

class Call;

// Gives and takes the caller's items, cards, songs and the like. Collects the changes, so that the reply can tell the
// client the new totals:
//
//     Ledger ledger(call);
//     ledger.Spend(draw->StockPrimaryKey, draw->StockAmount);
//     ledger.Grant(rewards);
//     return ledger.Changes();
class Ledger {
public:
    explicit Ledger(Call& call);

    // Gives the caller the reward. Some rewards turn into something else, and Changes() lists them as converted:
    // - A random item is opened at once.
    // - A card that the player already has becomes a spare copy, and also brings some shells.
    // - A spare copy becomes the card itself if the player does not have this card yet.
    // - A spare copy becomes a common item if the player already has all copies that the card can use for stacking.
    //   If the card's rarity has no common item, the player gets nothing for the copy.
    // - A club item or honour that the player already has becomes the items that its row lists for duplicates.
    //
    // Items beyond the MaxAmount of their stock wait in the present box.
    void Grant(const Shared::Objects::Reward& reward);
    void Grant(std::span<const RewardMaster* const> rewards);
    void GrantStock(int stockId, int amount) { Grant({RewardCategory::Stock, stockId, amount}); }

    // Pays a price, which may be 0. If the caller has too little of the stock, its substitute pays the rest: paid
    // diamonds replace free ones, for example. Refuses the call with StockNotEnough if both together are too little.
    // Spent diamonds count towards the caller's mileage.
    void Spend(int stockId, int amount);

    // Takes exactly the items that a request names, by stock id, and returns their rows with the amounts. Refuses the
    // call when the request names none, when an item is unknown or not in its term, and when an amount is not positive
    // or more than the caller has.
    std::vector<std::pair<const StockMaster*, int>> SpendChosen(const OrderedMap<int, int>& stocks);

    // Takes a spare copy of a card. Refuses the call with StockNotEnough when there is none.
    void SpendDuplicate(int cardId);

    // What this ledger has changed so far, with the new totals.
    const std::shared_ptr<Shared::Objects::Inventory>& Changes() const { return _changes; }

private:
    using Reward = Shared::Objects::Reward;

    Shared::Objects::Inventory& Owned() const;
    int RoomForCopies(int cardId) const;
    void AddStock(const Reward& reward);
    void OpenRandomStock(const Reward& reward);
    void AddCard(int cardId);
    void AddDuplicateCard(int cardId);
    void AddClubItem(int itemId);
    void AddHonor(int honorId);
    void Convert(const Reward& granted, std::vector<Reward> given);
    void SetStock(int stockId, int amount);

    Call& _call;
    std::int64_t _userId;
    std::shared_ptr<Shared::Objects::Inventory> _changes = std::make_shared<Shared::Objects::Inventory>();
};

} // namespace Server
