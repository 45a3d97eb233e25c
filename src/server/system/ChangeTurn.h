#pragma once

#include "core/Date.h"
#include "core/OrderedMap.h"

namespace Server {

// Each turn of an event gives its players a new card, hand or machine, and each day or week brings new missions. Call
// this when the turn changes from `from` to `to`. It moves `value` to `ofOtherTurns`. If the player has been in the
// turn `to` before, `value` gets back what it was then, otherwise it is reset. So a visit with a wrong clock takes
// nothing away.
template <class Value> void ChangeTurn(Date from, Date to, Value& value, OrderedMap<Date, Value>& ofOtherTurns)
{
    ofOtherTurns.insert_or_assign(from, std::exchange(value, {}));
    if (Value* kept = ofOtherTurns.Find(to)) {
        value = std::move(*kept);
        ofOtherTurns.erase(to);
    }
}

} // namespace Server
