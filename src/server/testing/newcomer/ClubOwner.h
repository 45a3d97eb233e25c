#pragma once

#include "server/testing/newcomer/NewcomersDay.h"

namespace Server {

// Buys and raises what stands in the club, and puts on each spot what suits the deck best.
class ClubOwner {
public:
    explicit ClubOwner(NewcomersDay& day) : _day(day) {}

    void Furnish();

private:
    void Raise();
    void Place();

    NewcomersDay& _day;
};

} // namespace Server
