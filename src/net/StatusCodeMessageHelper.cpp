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
        return GetMessage(static_cast<ApiStatusCode>(status));
    }
}

std::string StatusCodeMessageHelper::GetMessage(ApiStatusCode code)
{
    return EnumText(code);
}
