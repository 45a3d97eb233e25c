#pragma once

#include "core/Date.h"

#include <optional>
#include <string_view>

// Dates that come round, as the tables write them:
//
//     2/5+3T18:00       every five weeks: a turn begins with the second of them, and this is three days later
//     *-12-31T18:00     every year
//
// Weeks change with the game's day on Monday. In a packed table such a date is one of the first years, which no other
// date of the game has. When the table is read it becomes the date of one turn.
namespace RecurringDate {

std::optional<Date> Parse(std::string_view text);

bool ComesRound(Date written);

// Of the turns of weeks this is the latest that has begun by now, and of the yearly dates the nearest one.
// Every other date stays what it is.
Date AsOf(Date now, Date written);

// Counts the weeks. All dates of a table stand for the same turns until it changes.
int WeekOf(Date now);

} // namespace RecurringDate
