#include "features/quests/QuestMapModel.h"
#include "features/quests/QuestMapPresenter.h"
#include "features/story/IChapterSelectScreen.h"
#include "framework/appbase/Popup.h"
#include "framework/scene/SceneFiles.h"
#include "framework/scene/SceneManager.h"
#include "master/episodes/ChapterMasters.h"
#include "master/music/MusicMaster.h"
#include "master/quests/QuestMaster.h"
#include "shared/helpers/CommonTexts.h"

using Orvel::Scene::IModule;

static void OpenStoryOf(const UnitEpisodeMaster* chapter)
{
    SceneManager::LoadSceneAsync(IChapterSelectScreen::SceneName, [chapter](Ref<IModule> screen) {
        return screen.As<IChapterSelectScreen>()->InitializeUnitEpisodesAsync(chapter->Season, chapter->UnitPrimaryKey);
    }).Forget();
}

static void OpenQuestMap(const QuestMapMaster* map)
{
    SceneManager::LoadSceneAsync<QuestMapPresenter>([map](Ref<QuestMapPresenter> screen) {
        return screen->InitializeAsync(std::make_shared<QuestMapModel>(map));
    }).Forget();
}

// While the program lacks the screen, the action can only repeat the hint.
static std::pair<std::string, std::function<void()>> HintAndWay(std::string hint, const char* sceneName,
                                                                std::function<void()> open)
{
    return {hint, [=] {
                if (Orvel::Scene::TypeInScene(sceneName))
                    open();
                else
                    Popup("確認").ShowOkPopupAsync(hint).Forget();
            }};
}

std::pair<std::string, std::function<void()>> MusicMaster::GetUnlockInfo() const
{
    const UnlockSource& source = UpdateUnlockInfo();
    if (const UnitEpisodeMaster* chapter = source.Chapter) {
        return HintAndWay(
            Format(CommonTextType::MusicLockedDueToEpisode, chapter->Unit()->Name, chapter->ChapterNumber),
            IChapterSelectScreen::SceneName, [chapter] { OpenStoryOf(chapter); });
    }
    if (const QuestMapMaster* map = source.Map)
        return {map->Name, [map] { OpenQuestMap(map); }};
    return {};
}
