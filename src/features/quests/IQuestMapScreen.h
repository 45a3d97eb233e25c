#pragma once

#include "engine/tasks/Task.h"
#include "features/quests/QuestMapModel.h"

// What those who open the quest map need of it. The presenter of that scene implements it.
class IQuestMapScreen {
public:
    static constexpr const char* SceneName = "QuestMap";

    virtual ~IQuestMapScreen() = default;

    virtual Task<> InitializeAsync(std::shared_ptr<QuestMapModel> model) = 0;
};
