#pragma once

#include "shared/services/HomeRecords.h"

namespace Server {

class Call;

// What a feature adds to the data of the home screen. The feature's source file declares a constant of this type. Its
// function is called at every visit to the home screen. If the player should see something only once, the function must
// add it only once.
//
//     const HomeNews draws([](Call& call, HomeDataResponse& home) {
//         home.Notifications[HomeNotificationType::FreeGacha] = FreeDrawCount(call);
//     });
class HomeNews {
public:
    using Tell = void (*)(Call& call, Shared::Services::HomeDataResponse& home);

    explicit HomeNews(Tell tell);

    static void CollectAll(Call& call, Shared::Services::HomeDataResponse& home);
};

} // namespace Server
