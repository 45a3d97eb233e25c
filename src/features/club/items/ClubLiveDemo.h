#pragma once

#include "engine/tasks/Task.h"
#include "shared/objects/Club.h"

// Shows an otherwise bare club as it is in a live, with just this item, until the player taps.
Task<> ShowClubLiveDemoAsync(std::shared_ptr<Shared::Objects::ClubItem> item);
