#pragma once

#include "shared/objects/Card.h"

// Changes the card on the player's profile, first on the server and then in Player::Data. Null removes the card.
Task<> ChangeProfileCardAsync(std::shared_ptr<Shared::Objects::Card> card);
