#pragma once

#include "server/testing/newcomer/NewcomersDay.h"

namespace Server {

// Draws cards: first what is free or paid with tickets, then what costs the fewest diamonds per card. Diamonds are only
// spent on draws of at least ten cards.
class CardCollector {
public:
    explicit CardCollector(NewcomersDay& day) : _day(day) {}

    void Draw();

private:
    void HoldAudition();

    NewcomersDay& _day;
};

} // namespace Server
