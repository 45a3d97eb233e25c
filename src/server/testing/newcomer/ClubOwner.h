#pragma once

#include "server/testing/newcomer/NewcomersDay.h"

namespace Server {

// Buys and upgrades items for the club. Puts on each spot the item that strengthens the main deck most.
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
