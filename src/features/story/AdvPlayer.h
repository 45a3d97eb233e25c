#pragma once

#include "engine/tasks/Task.h"
#include "shared/objects/Episode.h"

// Plays stories over the current screen.
class AdvPlayer {
public:
    // Whether the program has the scene in which stories are played.
    static bool CanPlay();

    // Without asking first. Done when the story has ended.
    static Task<> PlayImmediatelyAsync(Shared::Objects::Episode episode);
    // Pauses the sound of the story that is running, if one is.
    static void TogglePause(bool isPaused);
};
