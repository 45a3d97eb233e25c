#pragma once

#include "core/Random.h"
#include "master/gacha/GachaMaster.h"

namespace Shared::Logic {

// The chances of one draw of a gacha. The server draws by them, and the client shows them.
class GachaRates {
public:
    using Roulettes = std::vector<const GachaRouletteMaster*>;

    struct Chance {
        const CardMaster* Card = nullptr;
        float Value = 0; // counts only against the sum of all
    };

    // Those of one rate table. What the roulette has given acts on the last one.
    static GachaRates OfTable(const GachaMaster& gacha, std::size_t index, const Roulettes& won = {});
    // Those of the draw that a full bonus gauge gives.
    static GachaRates OfBonus(const GachaMaster& gacha, const GachaBonusMaster& bonus);

    // Of every card that can come. The likeliest is first.
    std::vector<Chance> Chances() const;
    // Throws when no card can come.
    const CardMaster* Draw(Random& random) const;

private:
    // All cards of one place in the rate table. The place is drawn first, and then one of its cards.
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
