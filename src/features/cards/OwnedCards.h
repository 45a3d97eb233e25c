#pragma once

#include "shared/objects/Card.h"

// The player's, in the order in which they came.
std::vector<std::shared_ptr<Shared::Objects::Card>> OwnedCards();
