#include "live/scene/LiveExit.h"

#include "app/links/ChangeOrGoToTitle.h"
#include "app/links/DeepLinkManager.h"
#include "app/links/GoHome.h"
#include "app/links/LinkTargets.h"
#include "app/tutorial/TutorialManager.h"
#include "assets/downloads/RequestException.h"
#include "features/events/common/EventEndedPopup.h"
#include "framework/appbase/Popup.h"
#include "master/events/EventMaster.h"
#include "net/StatusCodeMessageHelper.h"

class PrivateMultiMatchingPresenter;

namespace {

Task<bool> BackToTypeAsync(Type screen)
{
    return SceneManager::BackToAsync([screen](Type type) { return type == screen; });
}

// Deep links are not enabled here, because the home screen enables them itself.
Task<> LeaveForHomeAsync()
{
    return ChangeOrGoToTitleAsync(GoHomeAsync());
}

Task<> BackToScreenOrHomeAsync(Type screen)
{
    if (!co_await BackToTypeAsync(screen))
        co_await LeaveForHomeAsync();
    else if (screen != Type::Of<PrivateMultiMatchingPresenter>())
        DeepLinkManager::SetEnabled(true);
}

Task<> BackToSongsOfTutorialAsync()
{
    if (!co_await BackToTypeAsync(Type::Named("SingleMusicSelectPresenter")))
        SceneLink::Open(LinkItems("SingleMusicSelect"));
}

PopupText ReasonOf(const TaskOutcome<>& failure)
{
    using Orvel::Network::RequestException;
    if (const RpcError* refusal = failure.As<RpcError>())
        return StatusCodeMessageHelper::GetMessage(*refusal);
    const auto* download = failure.As<RequestException>();
    if (download && download->Code() == RequestException::CannotStore)
        return "樂曲資料無法儲存。\n請清出一些儲存空間，再試一次。";
    if (!IsLasting(failure))
        return CommonTextType::ServerConnectionFailed;
    return "無法讀取樂曲資料。\n請在標題畫面按「清除暫存」，\n重新下載後再試一次。";
}

Task<> ExplainAndLeaveAsync(std::shared_ptr<const LiveStartInfo> startInfo, TaskOutcome<> failure, bool wasTold)
{
    if (!co_await StaysAfterFailureAsync())
        co_return;

    if (IsEventOver(failure)) {
        co_await Popup().ShowOkPopupAsync(CommonTextType::EventEnded);
        co_return co_await LeaveForHomeAsync();
    }
    if (!wasTold)
        co_await Popup().ShowOkPopupAsync(ReasonOf(failure));
    co_await LiveExit::ReturnAsync(startInfo);
}

} // namespace

Task<> LiveExit::ReturnAsync(std::shared_ptr<const LiveStartInfo> startInfo)
{
    if (TutorialManager::IsMainTutorial())
        co_return co_await ChangeOrGoToTitleAsync(BackToSongsOfTutorialAsync());
    if (co_await startInfo->Kind->GoToOthersDjBoothOndemand())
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
            refusal->MarkTold(); // keeps the start button from reporting the error again
        if (const auto* download = outcome.As<Orvel::Network::RequestException>())
            download->MarkTold();
        ExplainAndLeaveAsync(startInfo, outcome, wasTold).Forget();
    }
    outcome.Rethrow();
}
