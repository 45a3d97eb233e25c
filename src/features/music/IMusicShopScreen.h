#pragma once

#include "engine/tasks/Task.h"

// What those who open the music shop need of it. The presenter of that scene implements it.
class IMusicShopScreen {
public:
    static constexpr const char* SceneName = "MusicShop";

    virtual ~IMusicShopScreen() = default;

    // The shop marks the songs which that player owns.
    virtual Task<> InitializeAsync(std::int64_t userId) = 0;
};
