#include "live/scene/LiveExit.h"

#include "app/links/DeepLinkManager.h"
#include "app/links/LinkTargets.h"
#include "app/tutorial/TutorialManager.h"
#include "framework/appbase/Popup.h"
#include "master/events/EventMaster.h"

class HomePresenter;

namespace {

Task<bool> BackToTypeAsync(Type screen)
{
    return SceneManager::BackToAsync([screen](Type type) { return type == screen; });
}

Task<> ExplainAndLeaveAsync(std::shared_ptr<const LiveStartInfo> startInfo, TaskOutcome<> failure)
{
    // A change of screen blocks the input. It may be the one that has failed, or one to the title that follows it.
    const Ref<IModule> screen = SceneManager::CurrentScene();
    do
        co_await NextFrame();
    while (SceneManager::IsLoading());
    if (SceneManager::CurrentScene() != screen)
        co_return;

    const RpcError* refusal = failure.As<RpcError>();
    if (refusal && refusal->Is(Shared::Services::ApiStatusCode::TermsNotValid)) {
        co_await Popup("確認").ShowOkPopupAsync(CommonTextType::EventEnded);
        DeepLinkManager::SetEnabled(true);
        co_return co_await SceneManager::LoadSceneAsync<HomePresenter>();
    }
    // Any other refusal has had its box.
    if (!refusal)
        co_await Popup("確認").ShowOkPopupAsync(
            "無法讀取樂曲資料。\n請在標題畫面的選單中清除快取，\n重新下載後再試一次。");
    co_await LiveExit::ReturnAsync(startInfo);
}

} // namespace

Task<> LiveExit::ReturnAsync(std::shared_ptr<const LiveStartInfo> startInfo)
{
    if (TutorialManager::IsTutorial()) {
        if (!co_await BackToTypeAsync(Type::Named("SingleMusicSelectPresenter")))
            SceneLink::Open(LinkItems("SingleMusicSelect"));
        co_return;
    }

    if (!startInfo->GoToOthersDjBoothOndemand()) {
        const bool canReturn =
            startInfo->BackSceneType && EventMasterExtensions::IsPointAggregateTerm(startInfo->BackSceneAvailableTerm);
        if (!canReturn || !co_await BackToTypeAsync(startInfo->BackSceneType))
            co_await SceneManager::BackToAsync<HomePresenter>();
    }
    DeepLinkManager::SetEnabled(true);
}

Task<> LiveExit::LeaveOnFailure(std::shared_ptr<const LiveStartInfo> startInfo, Task<> step)
{
    const TaskOutcome<> outcome = co_await Outcome(std::move(step));
    if (!outcome)
        ExplainAndLeaveAsync(startInfo, outcome).Forget();
    outcome.Rethrow();
}
