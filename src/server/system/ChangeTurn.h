#pragma once

#include "core/Date.h"
#include "core/OrderedMap.h"

namespace Server {

// Each turn of an event gives its players a new card, hand or machine, and each day or week brings new missions.
// `value` is such data of one player. Call this when the turn changes from `from` to `to`. It moves `value` to
// `ofOtherTurns`. If the player has already been in the turn `to`, `value` then gets back the data from that time,
// otherwise it is reset. So a player loses nothing by a visit with a wrong clock.
template <class Value> void ChangeTurn(Date from, Date to, Value& value, OrderedMap<Date, Value>& ofOtherTurns)
{
    ofOtherTurns.insert_or_assign(from, std::exchange(value, {}));
    if (Value* kept = ofOtherTurns.Find(to)) {
        value = std::move(*kept);
        ofOtherTurns.erase(to);
    }
}

} // namespace Server
