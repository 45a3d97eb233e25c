#pragma once

#include "engine/tasks/Task.h"
#include "shared/services/MusicRecords.h"

// Makes the songs the player's, and gives the notices that tell of them, to be shown one after another. Many songs
// that come from no player share one.
std::vector<std::function<Task<>()>> ReceiveMusicPresents(std::vector<Shared::Services::MusicPresent> presents);
