#pragma once

#include "engine/tasks/Task.h"
#include "shared/objects/Episode.h"

// What AdvPlayer needs of the module that shows a story. The module of that scene implements it.
class IScenarioScene {
public:
    static constexpr const char* SceneName = "Adv";

    virtual ~IScenarioScene() = default;

    // Downloads what the episode needs and plays it to its end.
    virtual Task<> PlayAsync(Shared::Objects::Episode episode) = 0;
    virtual void TogglePause(bool isPaused) = 0;
};
