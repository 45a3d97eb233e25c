#pragma once

#include "shared/objects/Card.h"

// Tells the server, and then the player's record. With null the profile has no card.
Task<> ChangeProfileCardAsync(std::shared_ptr<Shared::Objects::Card> card);
