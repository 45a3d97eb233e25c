#pragma once

#include "core/Date.h"
#include "core/OrderedMap.h"
#include "core/Record.h"

namespace Server {

class Call;

// The subscriptions that a player holds or has held.
struct Passes {
    OrderedMap<int, Date> Ends; // by subscription id

    std::optional<Date> EndOf(int subscriptionId) const;

    // Both are about the caller. A pass that still runs gets the days added to its end.
    static bool IsRunning(Call& call, int subscriptionId);
    static void Extend(Call& call, int subscriptionId, int days);

    static const RecordTable<Passes>& Describe();
};

} // namespace Server
