#pragma once

#include "shared/objects/Card.h"

namespace Shared::Logic {

// A card as it is when a player gains it.
std::shared_ptr<Objects::Card> CreateNewCard(int id, Date acquisitionDate);

} // namespace Shared::Logic
