#pragma once

#include "shared/services/HomeRecords.h"

// What the server has to tell at home. Asking takes note of everything in it, wherever the player is: what they are to
// see waits until home shows it.
class HomeNews {
public:
    using Response = Shared::Services::HomeDataResponse;
    using LoginBonuses = OrderedMap<int, Shared::Objects::LoginBonus>;

    static Task<std::shared_ptr<const Response>> FetchAsync();

    // The login sheets that were stamped and not seen yet. They are handed out once.
    static LoginBonuses TakeLoginBonuses();
};
