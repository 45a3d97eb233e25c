#pragma once

#include <cstdint>
#include <memory>
#include <vector>

namespace Shared::Objects {
struct Card;
}

// How the bonuses of an event are calculated. The server uses this for the points, and the client's result page to show
// how they came about.
namespace Shared::Logic {

// Returns by how many percent the main cards raise the points in this event. `cards` must begin with the main cards.
int CardBonusPercentOf(int eventId, const std::vector<std::shared_ptr<Objects::Card>>& cards);

// Returns this percentage of the amount, rounded down. Calculated with 64 bits, because the product may not fit into
// 32.
inline int PercentOf(int amount, int percent)
{
    return static_cast<int>(std::int64_t{amount} * percent / 100);
}

} // namespace Shared::Logic
