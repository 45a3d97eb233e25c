#pragma once

#include "core/Date.h"
#include "core/OrderedMap.h"

namespace Server {

// Some of a player's data belongs to one turn of an event or to one day or week, such as a bingo card or the progress
// in missions. Call this when the turn changes from `from` to `to`, with this data in `value`. The data moves to
// `ofOtherTurns`. If the player has been in the turn `to` before, `value` gets the data from that time. If not, `value`
// is reset. So a player loses nothing by a visit with a wrong clock.
template <class Value> void ChangeTurn(Date from, Date to, Value& value, OrderedMap<Date, Value>& ofOtherTurns)
{
    ofOtherTurns.insert_or_assign(from, std::exchange(value, {}));
    if (Value* kept = ofOtherTurns.Find(to)) {
        value = std::move(*kept);
        ofOtherTurns.erase(to);
    }
}

} // namespace Server
