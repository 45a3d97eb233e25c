#pragma once

#include "shared/objects/Card.h"

namespace Shared::Logic {

// Whether the card can be shown with this illustration: its rarity must have one, and limit breaks must have unlocked
// it.
bool HasIllust(const Objects::Card& card, CardIllustType type);

} // namespace Shared::Logic
