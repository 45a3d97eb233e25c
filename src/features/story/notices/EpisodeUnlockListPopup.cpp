#include "features/story/notices/EpisodeUnlockListPopup.h"

#include "engine/layout/CloneShown.h"
#include "features/story/chapters/ChapterSelectPresenter.h"
#include "features/story/select/StorySelectPresenter.h"
#include "framework/scene/SceneManager.h"
#include "master/episodes/ChapterMasters.h"
#include "master/episodes/EpisodeMaster.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/views/UnitLogo.h"

REGISTER_COMPONENT(EpisodeUnlockListNode);
REGISTER_COMPONENT(EpisodeUnlockListPopup, QZVPopupContentBase);

void EpisodeUnlockListNode::CreateInstance(const EpisodeMaster* episode)
{
    CloneShown(Ref(this))->SetData(episode);
}

void EpisodeUnlockListNode::SetData(const EpisodeMaster* episode)
{
    ShowTexture(episode->GetPreviewImageAsync(), _thumbnail);
    _unitLogo->Show(UnitEpisodeMaster::Get(episode->Id)->Unit());
    _title->SetText(episode->Title);
}

Task<> EpisodeUnlockListPopup::ShowAsync(std::vector<const EpisodeMaster*> episodes)
{
    std::vector<const UnitEpisodeMaster*> chapters;
    for (const EpisodeMaster* episode : episodes) {
        chapters.push_back(UnitEpisodeMaster::Get(episode->Id));
        _nodeBase->CreateInstance(episode);
    }

    const auto storyOf = [](const UnitEpisodeMaster* chapter) {
        return std::pair(chapter->Season, chapter->UnitPrimaryKey);
    };
    const auto [season, unitId] = storyOf(chapters.front());
    const bool isOneStory = std::ranges::all_of(
        chapters, [&](const UnitEpisodeMaster* chapter) { return storyOf(chapter) == storyOf(chapters.front()); });
    return SetupAsync([season, unitId, isOneStory] {
        if (isOneStory) {
            SceneManager::LoadSceneAsync<ChapterSelectPresenter>([season, unitId](Ref<ChapterSelectPresenter> screen) {
                return screen->InitializeUnitEpisodesAsync(season, unitId);
            }).Forget();
        } else {
            SceneManager::LoadSceneAsync<StorySelectPresenter>([season](Ref<StorySelectPresenter> screen) {
                screen->Initialize(season);
            }).Forget();
        }
    });
}
