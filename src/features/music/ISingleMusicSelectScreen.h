#pragma once

#include "engine/tasks/Task.h"
#include "shared/logic/LiveTypes.h"

#include <optional>
#include <vector>

// What those who open the choice of songs for a free live need of it. The presenter of that scene implements it.
class ISingleMusicSelectScreen {
public:
    static constexpr const char* SceneName = "SingleMusicSelect";

    virtual ~ISingleMusicSelectScreen() = default;

    // With ids, it offers only those songs, and only in that difficulty.
    virtual Task<> InitializeAsync(std::optional<std::vector<int>> musicIds, ChartDifficulty difficulty) = 0;
};
