#pragma once

#include "server/testing/newcomer/NewcomersDay.h"

namespace Server {

// Draws cards: what is free and what there are tickets for, then the cheapest that diamonds buy, ten at a time.
class CardCollector {
public:
    explicit CardCollector(NewcomersDay& day) : _day(day) {}

    void Draw();

private:
    void HoldAudition();

    NewcomersDay& _day;
};

} // namespace Server
