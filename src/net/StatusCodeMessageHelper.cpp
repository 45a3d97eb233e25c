#include "net/StatusCodeMessageHelper.h"

#include "shared/helpers/CommonTexts.h"

using Shared::Services::ApiStatusCode;

std::string StatusCodeMessageHelper::GetMessage(RpcStatus status)
{
    switch (status) {
    case RpcStatus::Unavailable:
        return GetText(CommonTextType::ServerConnectionFailed);
    case RpcStatus::Internal:
        return GetText(CommonTextType::ServerErrorOccurred);
    default:
        const auto code = static_cast<ApiStatusCode>(status);
        return IsDefined(code) ? GetMessage(code) : GetText(CommonTextType::ServerErrorOccurred);
    }
}

std::string StatusCodeMessageHelper::GetMessage(ApiStatusCode code)
{
    return EnumText(code);
}

std::string StatusCodeMessageHelper::GetMessage(const RpcError& error)
{
    using enum ApiStatusCode;
    const bool hasWords = error.Is(NeedToGoTitle) || error.Is(Maintenance) || error.Is(TemporaryUnavailable);
    return hasWords && !error.Detail().empty() ? error.Detail() : GetMessage(error.Status());
}
