#pragma once

#include "shared/services/HomeRecords.h"

namespace Server {

class Call;
struct ConsumableOnSale;
class Ledger;

// The caller's daily boxes. A daily box is bought for money, and brings something on each game day with a visit, for a
// number of days. Days without a visit are not counted, because they look the same as days that a wrong clock has
// skipped.
class DailyBoxes {
public:
    explicit DailyBoxes(Call& call) : _call(call) {}

    // Adds the days of a box that was just bought to those that are left.
    void Extend(const ConsumableOnSale& box);
    // The date when the box will be over if the player comes every day. Empty if the player has never bought it.
    std::optional<Date> EndOf(int productId) const;

    // The boxes that are running, and those that have ended so recently that the player may not know it yet. Home asks
    // the player to buy them again, so boxes that are no longer sold are left out.
    OrderedMap<int, Shared::Services::HomeDailyBoxData> ForHome() const;
    // At the first visit of a game day, grants what the boxes bring, and returns it as the home screen shows it. Empty
    // at later visits.
    decltype(Shared::Services::HomeDataResponse::DeliveryPresents) Deliver(Ledger& ledger);

private:
    Call& _call;
};

} // namespace Server
