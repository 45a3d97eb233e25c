#include "features/story/events/EventStorySelectPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "features/story/events/EventStorySelectListView.h"
#include "framework/scene/DebugStarterBase.h"
#include "master/episodes/ChapterMasters.h"
#include "master/episodes/EpisodeMaster.h"
#include "shared/helpers/DateTimeHelper.h"

REGISTER_COMPONENT(EventStorySelectPresenter, StandardSceneBase);

// Whether any chapter of the event has been published. The EndDate is not enough to tell this: for a recurring event,
// it can lie in the past even before the event takes place for the first time.
static bool IsAnyChapterOut(const EventMaster* event)
{
    return std::ranges::any_of(event->GetEpisodes(), [](const EventEpisodeMaster* chapter) {
        return EpisodeMaster::Get({EpisodeCategory::Event, chapter->Id})->IsValidTerm();
    });
}

void EventStorySelectPresenter::Initialize(bool isR2XFes)
{
    _titleHeaderModule->UpdateData(CommonTextType::Story,
                                   isR2XFes ? CommonTextType::R2XFesStorySelect : CommonTextType::EventStorySelect);
    _listView->Initialize(EventMaster::Where([isR2XFes, now = DateTimeHelper::Now()](const EventMaster* event) {
        return event->EndDate < now && event->IsR2XFesStory == isR2XFes && IsAnyChapterOut(event);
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
