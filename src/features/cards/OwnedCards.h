#pragma once

#include "shared/objects/Card.h"

// The player's cards, in the order in which they were acquired.
std::vector<std::shared_ptr<Shared::Objects::Card>> OwnedCards();
