#include "net/filters/StatusPopups.h"

#include "engine/services/AddressOpener.h"
#include "framework/appbase/Popup.h"
#include "net/StatusCodeMessageHelper.h"
#include "shared/api/ILiveService.h"
#include "shared/api/IQuestService.h"
#include "shared/api/ITowerService.h"

using namespace Shared::Services;

namespace {

constexpr const char* Title = "確認";

Task<AfterFailure> SendToTitleAsync(std::string message)
{
    co_await Popup(Title).ShowOkPopupAsync(message, CommonTextType::ReturnToTitle);
    co_return AfterFailure::ReturnToTitle;
}

// Whether giving up a call throws away a live that was played to its end.
bool LosesPlay(const std::string& callPath, AfterFailure givenUp)
{
    // When FinishDJSimulatorAsync fails, the screen of DJTIME stays open, and the player can try again to finish the
    // play. So the play is lost only if the player goes to the title screen.
    if (callPath == ILiveService::FinishDJSimulatorAsync.Path)
        return givenUp == AfterFailure::ReturnToTitle;
    return callPath == ILiveService::FinishAsync.Path || callPath == IQuestService::FinishAsync.Path
           || callPath == ITowerService::FinishAsync2.Path;
}

Task<AfterFailure> OfferRetryAsync(std::string message, std::string callPath, CommonTextType wayOut,
                                   AfterFailure givenUp)
{
    if (co_await Popup(Title).ShowOkCancelPopupAsync(message, wayOut, CommonTextType::Retry))
        co_return AfterFailure::Retry;

    if (LosesPlay(callPath, givenUp) && !co_await Popup::ConfirmLiveRetireAsync())
        co_return AfterFailure::Retry;
    co_return givenUp;
}

Task<AfterFailure> DemandUpdateAsync(std::string message, std::string storePage)
{
    co_await Popup(Title).ShowOkPopupAsync(message, CommonTextType::Update);
    AddressOpener::Get().OpenWebPage(storePage);
    co_return AfterFailure::ReturnToTitle;
}

Task<AfterFailure> OfferUpdateAsync(std::string message, std::string storePage)
{
    if (co_await Popup(Title).ShowOkCancelPopupAsync(message, "取消", CommonTextType::Update))
        AddressOpener::Get().OpenWebPage(storePage);
    co_return AfterFailure::Throw;
}

Task<AfterFailure> TellAsync(std::string message)
{
    co_await Popup(Title).ShowOkPopupAsync(message, "OK");
    co_return AfterFailure::Throw;
}

} // namespace

bool LeadsToTitle(const RpcError& error)
{
    using enum ApiStatusCode;
    constexpr std::array Codes{BadRequest,       DataError,           NeedToGoTitle,      Maintenance,
                               NeedClientUpdate, UserSessionNotValid, UserSessionExpired, AnotherDeviceLogined};
    return error.Is(RpcStatus::Unavailable) || error.Is(RpcStatus::Internal)
           || std::ranges::count(Codes, error.As<ApiStatusCode>()) > 0;
}

Task<AfterFailure> ShowStatusPopupAsync(const RpcError& error, const std::string& callPath)
{
    const std::string message = StatusCodeMessageHelper::GetMessage(error);
    if (error.Is(RpcStatus::Unavailable))
        return OfferRetryAsync(message, callPath, CommonTextType::ReturnToTitle, AfterFailure::ReturnToTitle);

    using enum ApiStatusCode;
    switch (error.As<ApiStatusCode>()) {
    case NeedClientUpdate:
        return DemandUpdateAsync(message, error.Detail());
    case ApiNeedsClientUpdate:
        return OfferUpdateAsync(message, error.Detail());
    case TemporaryUnavailable:
        return LosesPlay(callPath, AfterFailure::Throw)
                   ? OfferRetryAsync(message, callPath, CommonTextType::Close, AfterFailure::Throw)
                   : TellAsync(message);
    default:
        return LeadsToTitle(error) ? SendToTitleAsync(message) : DoneTask(AfterFailure::NoPopup);
    }
}
