#pragma once

#include "shared/services/HomeRecords.h"

namespace Server {

class Call;

// What a feature has to tell the home screen. Its file says so with a constant of this type, which is asked at every
// visit. What is to appear once must be told once.
//
//     const HomeShare draws([](Call& call, HomeDataResponse& home) {
//         home.Notifications[HomeNotificationType::FreeGacha] = FreeDrawCount(call);
//     });
class HomeShare {
public:
    using Tell = void (*)(Call& call, Shared::Services::HomeDataResponse& home);

    explicit HomeShare(Tell tell);

    static void CollectAll(Call& call, Shared::Services::HomeDataResponse& home);
};

} // namespace Server
