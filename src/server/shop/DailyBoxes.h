#pragma once

#include "shared/services/HomeRecords.h"

namespace Server {

class Call;
struct ConsumableOnSale;
class Ledger;

// The caller's daily boxes. Each brings something on so many game days; one on which the player stays away is not
// counted, for nothing tells it from a clock that was wrong.
class DailyBoxes {
public:
    explicit DailyBoxes(Call& call) : _call(call) {}

    // A box that still runs gets the days added to those that are left.
    void Extend(const ConsumableOnSale& box);
    // When it is over for who comes every day. Of one that was ever bought.
    std::optional<Date> EndOf(int productId) const;

    // Those that run, and those that ended so lately that the player may not know. The player is asked to prolong them,
    // so what is no longer sold is left out.
    OrderedMap<int, Shared::Services::HomeDailyBoxData> ForHome() const;
    // Grants what is due at the day's first visit, and gives it as the home screen shows it.
    decltype(Shared::Services::HomeDataResponse::DeliveryPresents) Deliver(Ledger& ledger);

private:
    Call& _call;
};

} // namespace Server
