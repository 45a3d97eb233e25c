#pragma once

#include "shared/objects/Inventory.h"

#include <span>

struct RewardMaster;
struct StockMaster;

namespace Server {

class Call;

// The one way in which the caller gains and spends things. It keeps count, so that the reply can tell the new totals:
//
//     Ledger ledger(call);
//     ledger.Spend(draw->StockPrimaryKey, draw->StockAmount);
//     ledger.Grant(rewards);
//     return ledger.Changes();
class Ledger {
public:
    explicit Ledger(Call& call);

    // A random item is opened, and what the player has already becomes what its table gives instead; both are listed
    // as converted. A spare copy is the card itself for one who lacks it, and the rarity's stacking item for one who
    // has no stack left for it. Items beyond a stock's MaxAmount wait in the present box.
    void Grant(const Shared::Objects::Reward& reward);
    void Grant(std::span<const RewardMaster* const> rewards);
    void GrantStock(int stockId, int amount) { Grant({RewardCategory::Stock, stockId, amount}); }

    // Pays a price, which may be 0. Where the stock runs out, the one that stands in for it is taken, as paid diamonds
    // are for free ones. Refuses the call with StockNotEnough when both do not suffice. Diamonds earn mileage.
    void Spend(int stockId, int amount);

    // Takes just the items that a request names, and returns their rows with the amounts. Refuses the call unless
    // there are some, each is known and in its term, and the amounts are positive and owned.
    std::vector<std::pair<const StockMaster*, int>> SpendChosen(const OrderedMap<int, int>& stocks);

    // Takes a spare copy of a card. Refuses the call with StockNotEnough when there is none.
    void SpendDuplicate(int cardId);

    // What has changed so far, with its new totals.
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
