#include "features/events/common/EventEndedPopup.h"

#include "app/links/GoHome.h"
#include "framework/appbase/Popup.h"
#include "framework/input/WithInput.h"
#include "framework/scene/SceneManager.h"
#include "master/events/EventMaster.h"
#include "shared/helpers/CommonTexts.h"

static std::string TextOfEndedEvent(CommonTextType rest)
{
    return GetText(CommonTextType::EventEnded) + "\n" + GetText(rest);
}

bool EventEndedPopup::ShowIfCounting(const EventMaster* master)
{
    if (!master->IsCountingTerm())
        return false;
    Popup().ShowOkPopupAsync(TextOfEndedEvent(CommonTextType::PleaseWaitForResult)).Forget();
    return true;
}

Task<> EventEndedPopup::ShowAsync(const EventMaster* master)
{
    const std::string message = !master                    ? GetText(CommonTextType::NoEventAvailableNow)
                                : master->IsCountingTerm() ? TextOfEndedEvent(CommonTextType::PleaseWaitForResult)
                                                           : GetText(CommonTextType::EventEnded);
    // When the player goes back, several screens of the event may fail to open, one after the other. The player is told
    // only once.
    static int toldDuringChange = 0;
    if (SceneManager::IsLoading()
        && std::exchange(toldDuringChange, SceneManager::ChangeCount()) == SceneManager::ChangeCount())
        co_return;
    co_await WithInputAsync([&] { return Popup().ShowOkPopupAsync(message); });
}

Task<> EventEndedPopup::ShowAndLeaveAsync(const EventMaster* master)
{
    co_await ShowAsync(master);
    if (SceneManager::CurrentSceneName() != "Home")
        GoHomeAsync().Forget();
}

bool IsEventOver(const TaskOutcome<>& reply)
{
    const auto* refusal = reply.As<RpcError>();
    return refusal && refusal->Is(Shared::Services::ApiStatusCode::TermsNotValid);
}
