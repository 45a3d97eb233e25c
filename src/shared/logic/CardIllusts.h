#pragma once

#include "shared/objects/Card.h"

namespace Shared::Logic {

// Whether the card's rarity has that illustration, and its limit breaks have opened it.
bool HasIllust(const Objects::Card& card, CardIllustType type);

} // namespace Shared::Logic
