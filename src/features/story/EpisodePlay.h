#pragma once

#include "engine/tasks/Task.h"
#include "engine/tasks/TaskOutcome.h"
#include "shared/objects/Episode.h"

// The playing itself, from the first picture to the rewards.
namespace EpisodePlay {

// One after the other, each from the files on the device. A refusal of the server ends them, and leads home.
Task<> PlayAsync(std::vector<Shared::Objects::Episode> episodes, bool withoutVoice);
// The box for a story that could not be played.
Task<> ExplainAsync(TaskOutcome<> failure);

} // namespace EpisodePlay
