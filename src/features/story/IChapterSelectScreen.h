#pragma once

#include "engine/tasks/Task.h"

// What those who open the list of chapters need of it. The presenter of that scene implements it.
class IChapterSelectScreen {
public:
    static constexpr const char* SceneName = "ChapterSelect";

    virtual ~IChapterSelectScreen() = default;

    virtual Task<> InitializeUnitEpisodesAsync(int season, int unitId) = 0;
};
