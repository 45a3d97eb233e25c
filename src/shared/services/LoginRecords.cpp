#include "shared/services/LoginRecords.h"

#include "core/RecordTable.h"

namespace Shared::Services {

const RecordTable<DeviceRequest>& DeviceRequest::Describe()
{
    static const RecordTable<DeviceRequest> table{
        "DeviceRequest",
        {0, "OSVersionString", &DeviceRequest::OSVersionString},
        {1, "DeviceModel", &DeviceRequest::DeviceModel},
        {2, "DeviceId", &DeviceRequest::DeviceId},
    };
    return table;
}

const RecordTable<InitializeResponse>& InitializeResponse::Describe()
{
    static const RecordTable<InitializeResponse> table{
        "InitializeResponse",
        {0, "MainServerBaseUrl", &InitializeResponse::MainServerBaseUrl},
        {1, "ResourceBaseUrl", &InitializeResponse::ResourceBaseUrl},
        {2, "AppStoreUrl", &InitializeResponse::AppStoreUrl},
        {3, "IsAppleReview", &InitializeResponse::IsAppleReview},
    };
    return table;
}

const RecordTable<LoginResponse>& LoginResponse::Describe()
{
    static const RecordTable<LoginResponse> table{
        "LoginResponse",
        {0, "UserToken", &LoginResponse::UserToken},
        {1, "PlayerId", &LoginResponse::PlayerId},
        {2, "DownloadFileFilter", &LoginResponse::DownloadFileFilter},
    };
    return table;
}

} // namespace Shared::Services
