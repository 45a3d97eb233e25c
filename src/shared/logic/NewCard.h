#pragma once

#include "shared/objects/Card.h"

namespace Shared::Logic {

std::shared_ptr<Objects::Card> CreateNewCard(int id, Date acquisitionDate);

} // namespace Shared::Logic
