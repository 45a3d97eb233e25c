#pragma once

#include "engine/tasks/Task.h"

struct EventMaster;

// What those who open an event's top screen need of it. The presenter of that scene implements it.
class IEventTopScreen {
public:
    static constexpr const char* SceneName = "EventTop";

    virtual ~IEventTopScreen() = default;

    virtual Task<> InitializeAsync(const EventMaster* event) = 0;
};
