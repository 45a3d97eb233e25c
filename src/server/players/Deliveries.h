#pragma once

#include "shared/objects/Reward.h"

struct ExchangeMaster;

namespace Server {

class Call;
class Ledger;

// What the caller has ordered from exchange shops that deliver on a fixed date. Until that date, the present box shows
// the order, but the caller cannot claim it.
class Deliveries {
public:
    // The shop's name, the id of the animation with which the client shows the delivery, and the delivered rewards.
    using Arrival = std::tuple<std::string, int, std::vector<Shared::Objects::Reward>>;

    explicit Deliveries(Call& call) : _call(call) {}

    void Order(const Shared::Objects::Reward& reward, const ExchangeMaster* shop);
    // Grants the orders that have arrived, and returns them by shop. Each order is granted only once. Orders that the
    // caller has already claimed from the present box are neither granted again nor returned.
    std::vector<Arrival> Receive(Ledger& ledger);

private:
    Call& _call;
};

} // namespace Server
