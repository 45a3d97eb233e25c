#include "features/story/select/StoryTopPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "app/home/HomeNews.h"
#include "app/links/LinkTargets.h"
#include "app/tutorial/TutorialManager.h"
#include "app/tutorial/TutorialNavigator.h"
#include "engine/widgets/Button.h"
#include "features/story/events/EventStorySelectPresenter.h"
#include "features/story/select/StorySelectPresenter.h"
#include "framework/ui/OnPress.h"
#include "master/episodes/ChapterMasters.h"

using IChapterSelectableEpisodeMasterExtensions::HasNewEpisode;

REGISTER_COMPONENT(StoryTopPresenter, StandardSceneBase);

static const SceneLink storyTopLink("StoryTop");

namespace {

constexpr int FirstSeason = 1;

const HomeNews newEpisodes(HomeButton::Unit, StoryTopPresenter::HasNewEpisode);

bool HasNewEventEpisode(const EventMaster* event)
{
    return ::HasNewEpisode(event->GetEpisodes());
}

bool HasNewEventStory(bool isR2XFes)
{
    return std::ranges::any_of(EventMaster::GetStoryUnlocks(), [isR2XFes](const EventMaster* event) {
        return event->IsR2XFesStory == isR2XFes && HasNewEventEpisode(event);
    });
}

Task<> OpenEventStoriesAsync(bool isR2XFes)
{
    return SceneManager::LoadSceneAsync<EventStorySelectPresenter>(
        [isR2XFes](Ref<EventStorySelectPresenter> screen) { screen->Initialize(isR2XFes); });
}

} // namespace

Task<> StoryTopPresenter::InitializeAsync()
{
    _titleHeaderModule->UpdateData(CommonTextType::Story, CommonTextType::StorySelect);
    OnPress(this, _eventStoryButton, [] { return OpenEventStoriesAsync(false); });
    _eventStoryNewBadge->SetActive(HasNewEventStory(false));
    OnPress(this, _r2xfesStoryButton[0], [] { return OpenEventStoriesAsync(true); });
    _r2xfesStoryNewBadge[0]->SetActive(HasNewEventStory(true));

    OnPress(this, _unitStoryButton[0], [] {
        return SceneManager::LoadSceneAsync<StorySelectPresenter>(
            [](Ref<StorySelectPresenter> screen) { screen->Initialize(FirstSeason); });
    });
    _unitStoryNewBadge[0]->SetActive(::HasNewEpisode(
        UnitEpisodeMaster::Where([](const UnitEpisodeMaster* chapter) { return chapter->Season == FirstSeason; })));
    return {};
}

// In the tutorial, only the button for the bands' stories can be pressed, because from the other stories there would be
// no way back.
Task<> StoryTopPresenter::FinishOpenAsync()
{
    if (TutorialManager::IsMainTutorial())
        TutorialNavigator::Show(_unitStoryButton[0]);
    return StandardSceneBase::FinishOpenAsync();
}

bool StoryTopPresenter::HasNewEpisode()
{
    return ::HasNewEpisode(UnitEpisodeMaster::GetList())
           || std::ranges::any_of(EventMaster::GetStoryUnlocks(), HasNewEventEpisode);
}
