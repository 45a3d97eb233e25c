#include "live/modes/LessonNavigator.h"

#include "features/music/prepare/SingleMusicSelectPresenter.h"
#include "features/options/AssistOption.h"
#include "framework/appbase/Popup.h"
#include "framework/scene/SceneManager.h"
#include "master/music/ChartMaster.h"
#include "shared/Player.h"

namespace {

bool HasClearedLesson(ChartDifficulty leastDifficulty)
{
    return std::ranges::any_of(Player::Data->ChartClearInfos, [leastDifficulty](const auto& entry) {
        const ChartMaster* chart = ChartMaster::GetOrDefault(entry.first);
        return chart && chart->Music()->IsLesson() && chart->Difficulty >= leastDifficulty
               && entry.second->ClearCount > 0;
    });
}

} // namespace

Task<bool> LessonNavigator::NavigateAsync(ChartDifficulty difficulty)
{
    const AssistOption& assists = AssistOption::Current();
    const MusicMaster* lesson = MusicMaster::FirstOrDefault([](const MusicMaster* music) { return music->IsLesson(); });
    if (!lesson || IsDisplayed(difficulty) || (assists.Tap && assists.Scratch && assists.Slider)
        || HasClearedLesson(difficulty))
        co_return false;

    SetDisplayed(difficulty);
    const std::string question =
        Format(CommonTextType::LessionLearnTechniqueConfirm, lesson->Name, EnumName(difficulty), lesson->Name);
    if (!co_await Popup().ShowOkCancelPopupAsync(question, CommonTextType::No, CommonTextType::Yes))
        co_return false;

    const auto offerLesson = [id = lesson->Id, difficulty](Ref<SingleMusicSelectPresenter> screen) {
        return screen->InitializeAsync(std::vector{id}, difficulty);
    };
    SceneManager::LoadSceneAsync<SingleMusicSelectPresenter>(offerLesson).Forget();
    co_return true;
}
