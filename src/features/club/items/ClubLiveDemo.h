#pragma once

#include "engine/tasks/Task.h"
#include "shared/objects/Club.h"

// Shows how the item looks during a live, in a club without any other items, until the player taps.
Task<> ShowClubLiveDemoAsync(std::shared_ptr<Shared::Objects::ClubItem> item);
