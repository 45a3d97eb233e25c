#pragma once

#include "core/Date.h"
#include "core/OrderedMap.h"

namespace Server {

// Call this when a player gets from one turn of an event to another, or from one day or week to another. `value` is
// what the player has in the turn `from`, such as a bingo card or the progress in missions. This is moved to
// `ofOtherTurns`. If the player has already been in the turn `to`, `value` gets back what the player had then.
// Otherwise, it is reset. So a visit with a wrong clock loses nothing.
template <class Value> void ChangeTurn(Date from, Date to, Value& value, OrderedMap<Date, Value>& ofOtherTurns)
{
    ofOtherTurns.insert_or_assign(from, std::exchange(value, {}));
    if (Value* kept = ofOtherTurns.Find(to)) {
        value = std::move(*kept);
        ofOtherTurns.erase(to);
    }
}

} // namespace Server
