#pragma once

#include "engine/tasks/Task.h"
#include "engine/tasks/TaskOutcome.h"
#include "shared/objects/Episode.h"

// Plays episodes whose files are on the device already, from the first picture to the rewards. AdvPlayer downloads the
// files first, and then calls this.
namespace EpisodePlay {

using Bands = std::set<int>;
using FollowUp = std::function<Task<>()>;

// Plays the episodes one after the other. When the player has skipped one, asks whether to go on with the next. When
// the server refuses to count an episode as read, stops there and, except in the tutorial, goes home. `followUp` runs
// when the last episode has been read, just before its stage is removed; if it fails, this task fails too. Returns the
// ids of the bands that have gained experience by the reading.
Task<Bands> PlayAsync(std::vector<Shared::Objects::Episode> episodes, bool withoutVoice, FollowUp followUp = {});
// Logs the failure, and tells the player that the story cannot be played.
Task<> ExplainAsync(TaskOutcome<> failure);

} // namespace EpisodePlay
