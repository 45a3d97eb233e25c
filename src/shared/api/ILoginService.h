#pragma once

#include "shared/api/Method.h"
#include "shared/services/LoginRecords.h"

namespace Shared::Services {

struct ILoginService {
    static constexpr Method<LoginResponse(DeviceRequest request, std::string token, std::string pushId)> LoginAsync{
        "ILoginService/LoginAsync"};
    static constexpr Method<LoginResponse(DeviceRequest request, std::string pushId)> CreateUserAndLoginAsync{
        "ILoginService/CreateUserAndLoginAsync"};
};

using LoginServiceClient = ILoginService;

} // namespace Shared::Services
