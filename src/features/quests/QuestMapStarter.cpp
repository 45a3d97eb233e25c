#include "features/quests/QuestMapModel.h"
#include "features/quests/QuestMapPresenter.h"
#include "framework/scene/DebugStarterBase.h"

class QuestMapDebugStarter : public DebugStarterBase<QuestMapPresenter> {
    Task<> InitializeAsync(Ref<QuestMapPresenter> screen) override
    {
        return screen->InitializeAsync(std::make_shared<QuestMapModel>(nullptr));
    }
};

REGISTER_COMPONENT(QuestMapDebugStarter);
