#pragma once

#include "core/Date.h"
#include "core/OrderedMap.h"
#include "core/Record.h"

namespace Server {

class Call;

// The subscriptions that a player holds or has held.
struct Passes {
    OrderedMap<int, Date> Ends;                   // by subscription id
    OrderedMap<int, int> Purchases;               // how often each was bought
    OrderedMap<int, OrderedSet<int>> PaidBonuses; // after how many purchases

    std::optional<Date> EndOf(int subscriptionId) const;

    // These are about the caller. A pass that still runs gets the days added to its end.
    static bool IsRunning(Call& call, int subscriptionId);
    static void Extend(Call& call, int subscriptionId, int days);
    // Never brings the end forward.
    static void ExtendTo(Call& call, int subscriptionId, Date end);

    static const RecordTable<Passes>& Describe();
};

} // namespace Server
