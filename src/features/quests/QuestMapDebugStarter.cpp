#include "features/quests/QuestMapModel.h"
#include "features/quests/QuestMapPresenter.h"
#include "framework/scene/DebugStarterBase.h"

class QuestMapDebugStarter : public DebugStarterBase<QuestMapPresenter> {
    Task<> AwakeAsync() override
    {
        _model = std::make_shared<QuestMapModel>(nullptr);
        return {};
    }

    Task<> InitializeAsync(Ref<QuestMapPresenter> screen) override { return screen->InitializeAsync(_model); }

    std::shared_ptr<QuestMapModel> _model;
};

REGISTER_COMPONENT(QuestMapDebugStarter);
