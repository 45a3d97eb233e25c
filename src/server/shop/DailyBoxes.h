#pragma once

#include "shared/services/HomeRecords.h"

namespace Server {

class Call;
struct ConsumableOnSale;
class Ledger;

// The caller's daily boxes. A daily box is bought for money, and brings something on each game day on which the player
// opens the home screen, for a number of days. Days without a visit are not used up, because a wrong clock may have
// jumped over them.
class DailyBoxes {
public:
    explicit DailyBoxes(Call& call) : _call(call) {}

    // Call this when the player has bought a box. Adds the days of the box to the days that are left from earlier
    // purchases.
    void Extend(const ConsumableOnSale& box);
    // The date when the box will be over if the player comes every day. Empty if the player has never bought it.
    std::optional<Date> EndOf(int productId) const;

    // Returns the boxes that are running, and those that have ended in the last few days, with their end dates. The
    // home screen uses this list to offer the same box again, so all boxes that are no longer sold are left out.
    OrderedMap<int, Shared::Services::HomeDailyBoxData> ForHome() const;
    // Grants what each running box brings on this game day, if it has not been granted yet. Returns what was granted
    // now, in the form that the home screen shows.
    decltype(Shared::Services::HomeDataResponse::DeliveryPresents) Deliver(Ledger& ledger);

private:
    Call& _call;
};

} // namespace Server
