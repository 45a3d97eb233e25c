#pragma once

#include <cstdint>
#include <memory>
#include <vector>

namespace Shared::Objects {
struct Card;
}

// Calculates the bonuses of an event. The server uses these functions to grant the points, and the client to explain
// them on the result page.
namespace Shared::Logic {

// Returns by how many percent the main cards raise the points in this event. `cards` must begin with the main cards.
int CardBonusPercentOf(int eventId, const std::vector<std::shared_ptr<Objects::Card>>& cards);

// Returns `percent` per cent of the amount, rounded down. Calculates with 64 bits, because the product may not fit into
// 32.
inline int PercentOf(int amount, int percent)
{
    return static_cast<int>(std::int64_t{amount} * percent / 100);
}

} // namespace Shared::Logic
