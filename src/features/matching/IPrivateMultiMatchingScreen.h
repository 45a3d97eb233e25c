#pragma once

#include "engine/tasks/Task.h"

#include <string>

// What those who lead the player into a private room need of its screen. The presenter of that scene implements it.
class IPrivateMultiMatchingScreen {
public:
    static constexpr const char* SceneName = "PrivateMultiMatching";

    virtual ~IPrivateMultiMatchingScreen() = default;

    virtual Task<> InitializeAsync(std::string roomKey) = 0;
};
