#pragma once

#include "engine/tasks/Task.h"
#include "features/story/EpisodeResourceManager.h"

#include <set>

// Plays episodes over the current screen. Downloads what they need, reports to the server what was read, plays the
// former music again, and then shows the rewards. When an episode cannot be played, the player is told, and the task
// fails. But if the problem is found before the first episode begins, PlayWithConfirmPopupAsync() returns false and
// does not fail.
class AdvPlayer {
public:
    using Episode = Shared::Objects::Episode;
    using EpisodeResourceManager = ::EpisodeResourceManager;

    // Plays the episode with voices, without asking the player first. `followUp` and the result are as in
    // EpisodePlay::PlayAsync().
    static Task<std::set<int>> PlayImmediatelyAsync(Episode episode, std::function<Task<>()> followUp = {});
    // Asks the player whether to play with or without voices, and whether to play all of the episodes or only the
    // first. Returns false when the player has declined, or when the episodes could not begin; the player has then been
    // told.
    static Task<bool> PlayWithConfirmPopupAsync(std::vector<Episode> episodes);

    static std::string ScriptPath(const Episode& episode);
    // Returns the paths of all files that the episode needs. Some of them may be missing from the resource list.
    // Downloads the script first, because it names the other files.
    static Task<std::set<std::string>> GetEpisodeRequiredResourcesAsync(Episode episode);
    // Pauses or resumes the sound of the running story, if there is one.
    static void TogglePause(bool isPause);
    // Closes the running story, if there is one, without counting it as read. This is used when the player returns to
    // the title.
    static void Abandon();
};
