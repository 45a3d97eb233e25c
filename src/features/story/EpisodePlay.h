#pragma once

#include "engine/tasks/Task.h"
#include "engine/tasks/TaskOutcome.h"
#include "shared/objects/Episode.h"

// The playing itself, from the first picture to the rewards.
namespace EpisodePlay {

using Bands = std::set<int>;
using FollowUp = std::function<Task<>()>;

// One after the other, each from the files on the device. After one that was skipped the player may stop. A refusal of
// the server ends them, and leads home. The follow-up runs when the last has been read and its stage is about to go,
// and fails the task when it fails. Gives the bands that have learnt from them.
Task<Bands> PlayAsync(std::vector<Shared::Objects::Episode> episodes, bool withoutVoice, FollowUp followUp = {});
// The box for a story that could not be played.
Task<> ExplainAsync(TaskOutcome<> failure);

} // namespace EpisodePlay
