#pragma once

#include "core/Date.h"

// Knows until when the player's subscriptions run.
class SubscriptionIAPManager {
public:
    // As the server has it on record; absent for a product that the player never subscribed to.
    static Task<std::optional<Date>> GetExpireAtAsync(int id);

    static Task<bool> IsSubscribedAsync(int id);
    static Task<bool> IsSubscribedLivePassAsync();
    static Task<bool> IsSubscribedR2XPassAsync();
};
