#include "live/scene/LiveExit.h"

#include "app/links/DeepLinkManager.h"
#include "app/links/GoHome.h"
#include "app/links/LinkTargets.h"
#include "app/tutorial/TutorialManager.h"
#include "features/events/common/EventEndedPopup.h"
#include "framework/appbase/Popup.h"
#include "master/events/EventMaster.h"

namespace {

Task<bool> BackToTypeAsync(Type screen)
{
    return SceneManager::BackToAsync([screen](Type type) { return type == screen; });
}

// A change of screen blocks the input. It may be the one that has failed, or one to the title that follows it.
Task<bool> StaysAfterFailureAsync()
{
    const Ref<IModule> screen = SceneManager::CurrentScene();
    do
        co_await NextFrame();
    while (SceneManager::IsLoading());
    co_return SceneManager::CurrentScene() == screen;
}

// A live that is over has no button left, so a screen that does not open must not be the last that is tried.
Task<bool> IsStuckAfterAsync(Task<> change)
{
    const TaskOutcome<> outcome = co_await Outcome(std::move(change));
    RunGuarded([&outcome] { outcome.Rethrow(); });
    co_return !outcome && co_await StaysAfterFailureAsync();
}

Task<> ChangeOrGoToTitleAsync(Task<> change)
{
    if (co_await IsStuckAfterAsync(std::move(change)))
        co_await SceneManager::LoadSceneAsync("Title");
}

// Home lets the links through again by itself.
Task<> LeaveForHomeAsync()
{
    return ChangeOrGoToTitleAsync(GoHomeAsync());
}

Task<> BackToScreenOrHomeAsync(Type screen)
{
    if (co_await BackToTypeAsync(screen))
        DeepLinkManager::SetEnabled(true);
    else
        co_await LeaveForHomeAsync();
}

Task<> BackToSongsOfTutorialAsync()
{
    if (!co_await BackToTypeAsync(Type::Named("SingleMusicSelectPresenter")))
        SceneLink::Open(LinkItems("SingleMusicSelect"));
}

Task<> ExplainAndLeaveAsync(std::shared_ptr<const LiveStartInfo> startInfo, TaskOutcome<> failure, bool wasTold)
{
    if (!co_await StaysAfterFailureAsync())
        co_return;

    if (IsEventOver(failure)) {
        co_await Popup().ShowOkPopupAsync(CommonTextType::EventEnded);
        co_return co_await LeaveForHomeAsync();
    }
    const RpcError* refusal = failure.As<RpcError>();
    if (!refusal)
        co_await Popup().ShowOkPopupAsync("無法讀取樂曲資料。\n請在標題畫面按「清除暫存」，\n重新下載後再試一次。");
    else if (!wasTold)
        co_await Popup().ShowApiErrorPopupAsync(refusal->Status());
    co_await LiveExit::ReturnAsync(startInfo);
}

} // namespace

Task<> LiveExit::ReturnAsync(std::shared_ptr<const LiveStartInfo> startInfo)
{
    if (TutorialManager::IsMainTutorial())
        co_return co_await ChangeOrGoToTitleAsync(BackToSongsOfTutorialAsync());
    if (startInfo->Kind->GoToOthersDjBoothOndemand())
        co_return DeepLinkManager::SetEnabled(true);

    const bool canReturn =
        startInfo->BackSceneType && EventMasterExtensions::IsPointAggregateTerm(startInfo->BackSceneAvailableTerm);
    if (!canReturn || co_await IsStuckAfterAsync(BackToScreenOrHomeAsync(startInfo->BackSceneType)))
        co_await LeaveForHomeAsync();
}

Task<> LiveExit::LeaveOnFailure(std::shared_ptr<const LiveStartInfo> startInfo, Task<> step)
{
    const TaskOutcome<> outcome = co_await Outcome(std::move(step));
    if (!outcome) {
        const RpcError* refusal = outcome.As<RpcError>();
        const bool wasTold = refusal && refusal->WasTold();
        if (refusal)
            refusal->MarkTold(); // so that the press that began the live keeps quiet
        ExplainAndLeaveAsync(startInfo, outcome, wasTold).Forget();
    }
    outcome.Rethrow();
}
