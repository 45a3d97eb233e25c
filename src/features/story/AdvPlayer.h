#pragma once

#include "engine/tasks/Task.h"
#include "features/story/EpisodeResourceManager.h"

#include <set>

// Plays episodes over the current screen: downloads what they need, tells the server what was read, shows the rewards,
// and gives the music back. What cannot be played is explained to the player, and fails the task.
class AdvPlayer {
public:
    using Episode = Shared::Objects::Episode;
    using EpisodeResourceManager = ::EpisodeResourceManager;

    // Without asking first, with voices. As EpisodePlay::PlayAsync.
    static Task<std::set<int>> PlayImmediatelyAsync(Episode episode, std::function<Task<>()> followUp = {});
    // Asks whether with voices, and of several whether all. False when the player would rather not, or has
    // read why it cannot begin.
    static Task<bool> PlayWithConfirmPopupAsync(std::vector<Episode> episodes);

    // In the resource list.
    static std::string ScriptPath(const Episode& episode);
    // By their paths in the resource list, or in none. Fetches the script.
    static Task<std::set<std::string>> GetEpisodeRequiredResourcesAsync(Episode episode);
    // Pauses the sound of the story that is running, if one is.
    static void TogglePause(bool isPause);
    // Closes the story that is running, if one is, as not read: for the return to the title.
    static void Abandon();
};
