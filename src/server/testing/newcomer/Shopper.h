#pragma once

#include "server/testing/newcomer/NewcomersDay.h"

namespace Server {

// Spends coins, shells and medals: in the exchange and on songs.
class Shopper {
public:
    explicit Shopper(NewcomersDay& day) : _day(day) {}

    void Exchange();
    void BuySongs();

private:
    NewcomersDay& _day;
};

} // namespace Server
