#pragma once

#include "core/Random.h"
#include "master/gacha/GachaMaster.h"

namespace Shared::Logic {

// The chances of the cards in one draw of a gacha. The server picks cards with these chances, and the client displays
// them.
class GachaRates {
public:
    using Roulettes = std::vector<const GachaRouletteMaster*>;

    struct Chance {
        const CardMaster* Card = nullptr;
        float Value = 0; // a weight: the card's probability is this value divided by the sum of all values
    };

    // Returns the chances of the gacha's rate table `index`. `won` has the roulette effects that the player has won.
    // They change only the chances of the last rate table.
    static GachaRates OfTable(const GachaMaster& gacha, std::size_t index, const Roulettes& won = {});
    // Returns the chances of the draw that the player gets for a full bonus gauge.
    static GachaRates OfBonus(const GachaMaster& gacha, const GachaBonusMaster& bonus);

    // Returns the chance of every card that can be drawn, the likeliest first.
    std::vector<Chance> Chances() const;
    // Throws when there is no card that can be drawn.
    const CardMaster* Draw(Random& random) const;

private:
    // One rarity slot, with all its cards. A draw first picks a slot by its Rate, and then one of the slot's cards by
    // the weight of the card. The slot's Weight is the sum of these weights.
    struct Slot {
        std::int64_t Rate = 0;
        std::int64_t Weight = 0;
        std::vector<GachaMaster::WeightedCard> Cards;
    };

    GachaRates(const GachaMaster& gacha, const GachaTableRateMaster& table, const std::vector<int>& tableIds,
               const Roulettes& won);

    std::vector<Slot> _slots;
};

} // namespace Shared::Logic
