#pragma once

#include "core/Date.h"

#include <optional>
#include <string_view>

// Recurring dates, as the tables write them:
//
//     2/5+3T18:00       every five weeks, at 18:00 three days after the Monday of the second week
//     *-12-31T18:00     every year
//
// Each time that such a date recurs is called a turn. Weeks begin on Monday with the game's day, at 06:00. A packed
// table stores a recurring date as a date in the years 1 to 4, which the game does not use otherwise. When the table is
// read, it becomes the date of one turn.
namespace RecurringDate {

std::optional<Date> Parse(std::string_view text);

bool IsRecurring(Date written);

// Replaces a recurring date with that of one turn. For a date that recurs after some weeks, this is the latest turn
// that has begun by now; for a yearly date, the nearest one. All other dates are returned unchanged.
Date AsOf(Date now, Date written);

// The number of the week. Until it changes, the recurring dates of a table keep standing for the same turns.
int WeekOf(Date now);

} // namespace RecurringDate
