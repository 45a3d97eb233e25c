#pragma once

#include "shared/objects/Card.h"

namespace Shared::Logic {

// Returns the card as it is when a player gets it.
std::shared_ptr<Objects::Card> CreateNewCard(int id, Date acquisitionDate);

} // namespace Shared::Logic
