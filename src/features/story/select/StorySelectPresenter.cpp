#include "features/story/select/StorySelectPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "app/tutorial/TutorialManager.h"
#include "app/tutorial/TutorialNavigator.h"
#include "engine/widgets/Button.h"
#include "features/story/chapters/ChapterSelectPresenter.h"
#include "features/story/select/StorySelectUnitButtonView.h"
#include "features/story/select/StorySelectUnitInfoView.h"
#include "features/story/select/UnitMovieSelectPopup.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/ui/OnPress.h"
#include "master/episodes/ChapterMasters.h"
#include "shared/Player.h"
#include "shared/helpers/Collections.h"

REGISTER_COMPONENT(StorySelectPresenter, StandardSceneBase);

void StorySelectPresenter::Initialize(int season)
{
    _titleHeaderModule->UpdateData(CommonTextType::Story, CommonTextType::UnitStorySelect);
    for (int index = 0; index < _unitButtonViews.Count(); ++index) {
        const int unitId = index + 1;
        const auto& button = _unitButtonViews[index];
        const UnitMaster* unit = UnitMaster::GetOrDefault(unitId);
        button->SetActive(unit);
        if (!unit)
            continue;
        button->SetData(
            unit, Orvel::Extensions::GetOrDefault(Player::Data->UnitLevels, unitId),
            IChapterSelectableEpisodeMasterExtensions::HasNewEpisode(UnitEpisodeMaster::GetList(season, unitId)));
        button->OnSelect().Subscribe(this, [this, season, unitId] { Select(season, unitId); });
    }
    _unitButtonViews[_currentSelectUnitId - 1]->Mark();
    Select(season, _currentSelectUnitId);

    OnPress(this, _confirmButton, [this, season] {
        return SceneManager::LoadSceneAsync<ChapterSelectPresenter>(
            [season, unitId = _currentSelectUnitId](Ref<ChapterSelectPresenter> screen) {
                return screen->InitializeUnitEpisodesAsync(season, unitId);
            });
    });
    OnPress(this, _movieSelectButton, [this] { ShowMovieSelectPopup(); });
    _movieSelectButton->SetActive(false);
}

// In the tutorial, points at the confirm button, but leaves the rest of the screen uncovered, because newcomers may
// choose any band first.
Task<> StorySelectPresenter::FinishOpenAsync()
{
    if (TutorialManager::IsMainTutorial())
        TutorialNavigator::Show(_confirmButton, {}, TutorialNavigator::DefaultMargin, /*isCircle*/ false,
                                /*showCover*/ false);
    return StandardSceneBase::FinishOpenAsync();
}

void StorySelectPresenter::Select(int season, int unitId)
{
    _currentSelectUnitId = unitId;
    _unitInfoView->UpdateViewAsync(season, unitId, _updateUnitInfoViewCanceller.Token()).Forget();
}

void StorySelectPresenter::ShowMovieSelectPopup()
{
    OpenPopupAsync<UnitMovieSelectPopup>().Forget();
}

namespace {

constexpr int FirstSeason = 1;

// The link scene:StorySelect[,SEASON].
const SceneLink storySelectLink("StorySelect", [](const LinkItems& items) {
    return SceneLink::With<StorySelectPresenter>([season = items.Number(1).value_or(FirstSeason)](auto screen) {
        screen->Initialize(season);
        return Task<>();
    });
});

class StorySelectDebugStarter : public DebugStarterBase<StorySelectPresenter> {
    Task<> InitializeAsync(Ref<StorySelectPresenter> screen) override
    {
        screen->Initialize(FirstSeason);
        return {};
    }
};

} // namespace

REGISTER_COMPONENT(StorySelectDebugStarter);
