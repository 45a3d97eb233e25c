#include "features/story/events/EventStorySelectListView.h"

#include "assets/sound/SoundExtensions.h"
#include "features/story/chapters/ChapterSelectPresenter.h"
#include "framework/scene/SceneManager.h"

REGISTER_COMPONENT(EventStorySelectListView);

void EventStorySelectListView::Initialize(std::vector<const EventMaster*> events)
{
    SetList(std::move(events));
    SoundExtensions::AddSE(OnSelected()).Subscribe(this, [](const EventMaster* event) {
        SceneManager::LoadSceneAsync<ChapterSelectPresenter>([event](Ref<ChapterSelectPresenter> screen) {
            return screen->InitializeEventEpisodesAsync(event,
                                                        IChapterSelectableEpisodeMasterExtensions::AnyEventPoint);
        }).Forget();
    });
}
