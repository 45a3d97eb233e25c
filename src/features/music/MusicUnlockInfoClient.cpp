#include "features/quests/QuestMapModel.h"
#include "features/quests/QuestMapPresenter.h"
#include "features/story/chapters/ChapterSelectPresenter.h"
#include "framework/scene/SceneManager.h"
#include "master/episodes/ChapterMasters.h"
#include "master/music/MusicMaster.h"
#include "master/quests/QuestMaster.h"
#include "shared/helpers/CommonTexts.h"

static void OpenStoryOf(const UnitEpisodeMaster* chapter)
{
    SceneManager::LoadSceneAsync<ChapterSelectPresenter>([chapter](Ref<ChapterSelectPresenter> screen) {
        return screen->InitializeUnitEpisodesAsync(chapter->Season, chapter->UnitPrimaryKey);
    }).Forget();
}

static void OpenQuestMap(const QuestMapMaster* map)
{
    SceneManager::LoadSceneAsync<QuestMapPresenter>([model = std::make_shared<QuestMapModel>(map)](auto screen) {
        return screen->InitializeAsync(model);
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
