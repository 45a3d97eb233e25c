#pragma once

#include "shared/objects/Card.h"

namespace Shared::Logic {

// Creates a player's copy of a card, in the state in which players get it.
std::shared_ptr<Objects::Card> CreateNewCard(int id, Date acquisitionDate);

} // namespace Shared::Logic
