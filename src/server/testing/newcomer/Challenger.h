#pragma once

#include "server/testing/newcomer/NewcomersDay.h"
#include "server/testing/newcomer/Practice.h"

namespace Server {

// Plays the lives that cost no stamina: the blocks of the tours and the floors of the towers.
class Challenger {
public:
    Challenger(NewcomersDay& day, Practice& practice) : _day(day), _practice(practice) {}

    void WalkTours();
    void ClimbTowers();

private:
    NewcomersDay& _day;
    Practice& _practice;
};

} // namespace Server
