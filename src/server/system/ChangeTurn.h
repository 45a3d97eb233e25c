#pragma once

#include "core/Date.h"
#include "core/OrderedMap.h"

namespace Server {

// Call this when a player gets from one turn of an event to another, or from one day or week to another. `value` is
// what the player has in the turn `from`, such as a bingo card, and is moved to `ofOtherTurns`. If the player has been
// in the turn `to` before, `value` gets back what the player had then. Otherwise, `value` is reset. So nothing is lost
// when the server's clock is wrong for a while, and players call in that time.
template <class Value> void ChangeTurn(Date from, Date to, Value& value, OrderedMap<Date, Value>& ofOtherTurns)
{
    ofOtherTurns.insert_or_assign(from, std::exchange(value, {}));
    if (Value* kept = ofOtherTurns.Find(to)) {
        value = std::move(*kept);
        ofOtherTurns.erase(to);
    }
}

} // namespace Server
