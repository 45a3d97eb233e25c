#include "features/story/chapters/ChapterSelectPresenter.h"

#include "app/header/BackButtonModule.h"
#include "app/header/MenuButtonModule.h"
#include "app/header/StatusHeaderModule.h"
#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "app/tutorial/TutorialManager.h"
#include "assets/sound/BGMAttribute.h"
#include "assets/sound/SoundExtensions.h"
#include "features/story/AdvPlayer.h"
#include "features/story/chapters/ChapterCarousel.h"
#include "features/story/chapters/ChapterInfoView.h"
#include "features/story/select/UnitInfoView.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneFiles.h"
#include "master/episodes/ChapterMasters.h"
#include "shared/Player.h"
#include "shared/helpers/Collections.h"
#include "shared/objects/Tutorial.h"

using namespace IChapterSelectableEpisodeMasterExtensions;
using Shared::Objects::TutorialActionType;

REGISTER_COMPONENT(ChapterSelectPresenter, FadeModuleBase).Mark(BGMAttribute());

namespace {

// Plays the episodes, and then reloads the screen. In the tutorial, goes back to the tutorial's missions instead. This
// is a free function, because a coroutine of the screen would end when the screen is reloaded.
Task<> PlayAndShowAnewAsync(std::vector<Shared::Objects::Episode> episodes)
{
    const Ref<Orvel::Scene::IModule> chapters = SceneManager::CurrentScene();
    // If an update has removed the chapter, no story is played, and the player is told why. The screen is reloaded even
    // then, so that the list no longer shows the chapter.
    const bool isWithdrawn = !episodes.front().Master();
    if (!co_await AdvPlayer::PlayWithConfirmPopupAsync(std::move(episodes)) && !isWithdrawn)
        co_return;
    // If the server has refused the story, the player is led home or to the title. This screen is then gone, and must
    // not be opened again.
    co_await SceneManager::EndOfLoading(Owner::Program());
    if (!chapters)
        co_return;
    if (TutorialManager::IsMainTutorial())
        co_await SceneManager::BackToAsync(Orvel::Scene::TypeInScene("TutorialMission"));
    else
        co_await SceneManager::ReloadActiveSceneAsync();
}

template <class Row> std::vector<IChapterSelectableEpisodeMaster> Chapters(const std::vector<const Row*>& rows)
{
    return {rows.begin(), rows.end()};
}

} // namespace

Task<> ChapterSelectPresenter::InitializeUnitEpisodesAsync(int season, int unitId)
{
    _unitInfoView->SetActive(true);
    _unitInfoView->SetData(unitId, Orvel::Extensions::GetOrDefault(Player::Data->UnitLevels, unitId).Value);
    return InitializeAsync(Chapters(UnitEpisodeMaster::GetList(season, unitId)), AnyEventPoint);
}

Task<> ChapterSelectPresenter::InitializeEventEpisodesAsync(const EventMaster* event, int points)
{
    _chapterInfoView->EventPoint = points;
    return InitializeAsync(Chapters(event->GetEpisodes()), points);
}

Task<> ChapterSelectPresenter::InitializeCharacterEpisodesAsync(int characterId)
{
    return InitializeAsync(Chapters(CharacterEpisodeMaster::GetList(characterId)), AnyEventPoint);
}

Task<> ChapterSelectPresenter::InitializeAsync(std::vector<IChapterSelectableEpisodeMaster> episodes, int eventPoints)
{
    _titleHeaderModule->UpdateData(CommonTextType::Story, CommonTextType::ChapterSelect);
    _backButtonModule->SetInteractable(true);
    if (TutorialManager::IsMainTutorial()) {
        SoundExtensions::AddSE(_backButtonModule->OnClickInScene(), OutgameSE::Cancel).Add(this, [] {
            Shared::Objects::TutorialActionId::SendTutorialAction(TutorialActionType::BackUnitStory);
            SceneManager::BackAsync().Forget();
        });
    }

    _chapters.emplace(std::move(episodes), eventPoints);
    const std::vector<ChapterSelectableEpisode> shown = _chapters->Shown();
    const auto readable = std::ranges::find(shown, false, &ChapterSelectableEpisode::IsLocked);
    _carousel->SetData(shown);
    _carousel->OnSelectedChanged().Subscribe(this, [this](int index) {
        if (index < static_cast<int>(_carousel->Items().size()))
            _chapterInfoView->SetData(_carousel->Items()[index]);
    });
    _carousel->Jump(readable == shown.end() ? 0 : static_cast<int>(readable - shown.begin()));
    _carousel->OnClickedSelectedCell().Subscribe(this, [this](int index) { PlayAsync(index).Forget(); });
    return {};
}

Task<> ChapterSelectPresenter::PlayAsync(int index)
{
    const ChapterSelectableEpisode chapter = _carousel->Items().at(index);
    return chapter.IsLocked() ? Task<>() : PlayAndShowAnewAsync(_chapters->PlayableFrom(chapter));
}

namespace {

constexpr int FirstSeason = 1;

// The links scene:ChapterSelect,Character,ID and scene:ChapterSelect,Unit,ID and scene:ChapterSelect,Event,ID. A link
// does not know the player's points in the event. So while the event runs, it only opens chapters that need no points,
// or that the player has already unlocked.
const SceneLink chapterSelectLink("ChapterSelect", [](const LinkItems& items) {
    const auto category = ParseEnum<EpisodeCategory>(items.Text(1).value_or(""));
    return SceneLink::With<ChapterSelectPresenter>([category, id = items.RequiredNumber(2)](auto screen) {
        if (category == EpisodeCategory::Character)
            return screen->InitializeCharacterEpisodesAsync(id);
        if (category != EpisodeCategory::Event)
            return screen->InitializeUnitEpisodesAsync(FirstSeason, id);
        const EventMaster* event = EventMaster::Get(id);
        return screen->InitializeEventEpisodesAsync(event, event->IsValidTerm() ? 0 : AnyEventPoint);
    });
});

class ChapterSelectDebugStarter : public DebugStarterBase<ChapterSelectPresenter> {
    Task<> InitializeAsync(Ref<ChapterSelectPresenter> screen) override
    {
        constexpr int Points = 99;
        constexpr int UnitId = 4;
        const EventMaster* event = EventMaster::GetCurrent();
        return event ? screen->InitializeEventEpisodesAsync(event, Points)
                     : screen->InitializeUnitEpisodesAsync(FirstSeason, UnitId);
    }
};

} // namespace

REGISTER_COMPONENT(ChapterSelectDebugStarter);
