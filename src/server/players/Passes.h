#pragma once

#include "core/Date.h"
#include "core/OrderedMap.h"
#include "core/Record.h"

namespace Server {

class Call;

// The subscriptions that a player holds or has held.
struct Passes {
    OrderedMap<int, Date> Ends;                   // by subscription id
    OrderedMap<int, int> Purchases;               // how often each pass was bought
    OrderedMap<int, OrderedSet<int>> PaidBonuses; // the numbers of the purchases whose bonus was paid

    std::optional<Date> EndOf(int subscriptionId) const;

    // The static methods are about the caller's passes. Extend() adds the days to the end of a pass that is still
    // running, and to the present time otherwise.
    static bool IsRunning(Call& call, int subscriptionId);
    static void Extend(Call& call, int subscriptionId, int days);
    // Has no effect when the pass already runs longer than that.
    static void ExtendTo(Call& call, int subscriptionId, Date end);

    static const RecordTable<Passes>& Describe();
};

} // namespace Server
