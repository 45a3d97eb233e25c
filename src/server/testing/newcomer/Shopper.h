#pragma once

#include "server/testing/newcomer/NewcomersDay.h"

namespace Server {

// Spends coins, shells and medals: in the exchange, on songs and on the club.
class Shopper {
public:
    explicit Shopper(NewcomersDay& day) : _day(day) {}

    void Exchange();
    void BuySongs();
    void FurnishClub();

private:
    NewcomersDay& _day;
};

} // namespace Server
