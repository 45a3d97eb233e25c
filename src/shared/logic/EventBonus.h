#pragma once

#include <cstdint>
#include <memory>
#include <vector>

namespace Shared::Objects {
struct Card;
}

// How the bonuses of an event add up. The server counts with them, and the result page shows the steps.
namespace Shared::Logic {

// What the main cards, which come first, add in that event, in percent.
int CardBonusPercentOf(int eventId, const std::vector<std::shared_ptr<Objects::Card>>& cards);

// That share of the amount, rounded down. The product would not fit 32 bits.
inline int PercentOf(int amount, int percent)
{
    return static_cast<int>(std::int64_t{amount} * percent / 100);
}

} // namespace Shared::Logic
