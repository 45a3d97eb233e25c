#include "features/quests/IQuestMapScreen.h"
#include "features/story/IChapterSelectScreen.h"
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
    SceneManager::LoadSceneAsync(IQuestMapScreen::SceneName, [map](Ref<IModule> screen) {
        return screen.As<IQuestMapScreen>()->InitializeAsync(std::make_shared<QuestMapModel>(map));
    }).Forget();
}

std::pair<std::string, std::function<void()>> MusicMaster::GetUnlockInfo() const
{
    const UnlockSource& source = UpdateUnlockInfo();
    if (const UnitEpisodeMaster* chapter = source.Chapter) {
        return {Format(CommonTextType::MusicLockedDueToEpisode, chapter->Unit()->Name, chapter->ChapterNumber),
                [chapter] { OpenStoryOf(chapter); }};
    }
    if (const QuestMapMaster* map = source.Map)
        return {map->Name, [map] { OpenQuestMap(map); }};
    return {};
}
