#include "features/story/events/EventStorySelectPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "features/story/events/EventStorySelectListView.h"
#include "framework/scene/DebugStarterBase.h"
#include "master/events/EventMaster.h"
#include "shared/helpers/DateTimeHelper.h"

REGISTER_COMPONENT(EventStorySelectPresenter, StandardSceneBase);

void EventStorySelectPresenter::Initialize(bool isR2XFes)
{
    _titleHeaderModule->UpdateData(CommonTextType::Story,
                                   isR2XFes ? CommonTextType::R2XFesStorySelect : CommonTextType::EventStorySelect);
    _listView->Initialize(EventMaster::Where([isR2XFes, now = DateTimeHelper::Now()](const EventMaster* event) {
        return event->EndDate < now && event->IsR2XFesStory == isR2XFes && event->HasEpisode();
    }));
}

namespace {

class EventStorySelectDebugStarter : public DebugStarterBase<EventStorySelectPresenter> {
    Task<> InitializeAsync(Ref<EventStorySelectPresenter> screen) override
    {
        screen->Initialize(false);
        return {};
    }
};

} // namespace

REGISTER_COMPONENT(EventStorySelectDebugStarter);
