#pragma once

#include "shared/objects/Reward.h"

struct ExchangeMaster;

namespace Server {

class Call;
class Ledger;

// What the caller has ordered from shops that deliver on a day of their own. It waits in the present box.
class Deliveries {
public:
    // The shop's name, the number of its effect, and what it brings.
    using Arrival = std::tuple<std::string, int, std::vector<Shared::Objects::Reward>>;

    explicit Deliveries(Call& call) : _call(call) {}

    void Order(const Shared::Objects::Reward& reward, const ExchangeMaster* shop);
    // Hands over what has arrived since the last time, unless the caller has fetched it from the box already.
    std::vector<Arrival> Receive(Ledger& ledger);

private:
    Call& _call;
};

} // namespace Server
