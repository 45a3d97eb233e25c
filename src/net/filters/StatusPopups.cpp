#include "net/filters/StatusPopups.h"

#include "engine/services/AddressOpener.h"
#include "framework/appbase/Popup.h"
#include "net/StatusCodeMessageHelper.h"
#include "shared/api/ILiveService.h"

using Shared::Services::ApiStatusCode;
using Shared::Services::ILiveService;

namespace {

constexpr const char* Title = "確認";

Task<AfterFailure> SendToTitleAsync(std::string message)
{
    co_await Popup(Title).ShowOkPopupAsync(message, CommonTextType::ReturnToTitle);
    co_return AfterFailure::ReturnToTitle;
}

Task<AfterFailure> OfferRetryAsync(std::string message, std::string callPath)
{
    if (co_await Popup(Title).ShowOkCancelPopupAsync(message, CommonTextType::ReturnToTitle, CommonTextType::Retry))
        co_return AfterFailure::Retry;

    // Giving up here would throw away a live that was played to its end.
    if (callPath == ILiveService::FinishAsync.Path && !co_await Popup::ConfirmLiveRetireAsync())
        co_return AfterFailure::Retry;
    co_return AfterFailure::ReturnToTitle;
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
    co_return AfterFailure::PassOn;
}

Task<AfterFailure> TellAsync(std::string message)
{
    co_await Popup(Title).ShowOkPopupAsync(message, "OK");
    co_return AfterFailure::PassOn;
}

} // namespace

Task<AfterFailure> ShowStatusPopupAsync(const RpcError& error, const std::string& callPath)
{
    const std::string message = StatusCodeMessageHelper::GetMessage(error.Status());
    if (error.Is(RpcStatus::Unavailable))
        return OfferRetryAsync(message, callPath);
    if (error.Is(RpcStatus::Internal))
        return SendToTitleAsync(message);

    using enum ApiStatusCode;
    switch (error.As<ApiStatusCode>()) {
    case BadRequest:
    case DataError:
    case UserSessionNotValid:
    case UserSessionExpired:
    case AnotherDeviceLogined:
        return SendToTitleAsync(message);
    case NeedToGoTitle:
    case Maintenance:
        return SendToTitleAsync(error.Detail().empty() ? message : error.Detail());
    case NeedClientUpdate:
        return DemandUpdateAsync(message, error.Detail());
    case ApiNeedsClientUpdate:
        return OfferUpdateAsync(message, error.Detail());
    case TemporaryUnavailable:
        return TellAsync(error.Detail().empty() ? message : error.Detail());
    default:
        return DoneTask(AfterFailure::Untold);
    }
}
