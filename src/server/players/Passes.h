#pragma once

#include "core/Date.h"
#include "core/OrderedMap.h"
#include "core/Record.h"

namespace Server {

class Call;

// The subscriptions that a player holds or has held.
struct Passes {
    OrderedMap<int, Date> Ends;     // by subscription id
    OrderedMap<int, int> Purchases; // how often each pass was bought
    // By subscription id: the bonuses that the player has already got. A bonus is stored as the number of purchases
    // that it requires.
    OrderedMap<int, OrderedSet<int>> PaidBonuses;

    std::optional<Date> EndOf(int subscriptionId) const;

    // The static methods are about the caller's passes. If the pass is running, Extend() adds the days to its end. If
    // not, the days count from now.
    static bool IsRunning(Call& call, int subscriptionId);
    static void Extend(Call& call, int subscriptionId, int days);
    // Lets the pass run until `end`. Has no effect if it already runs longer.
    static void ExtendTo(Call& call, int subscriptionId, Date end);

    static const RecordTable<Passes>& Describe();
};

} // namespace Server
