#pragma once

#include "shared/objects/Card.h"

namespace Shared::Logic {

// Whether the player can show the card with this illustration. Not every rarity has all illustrations, and some are
// unlocked by limit breaks.
bool HasIllust(const Objects::Card& card, CardIllustType type);

} // namespace Shared::Logic
