#pragma once

#include "core/Date.h"

#include <optional>
#include <string_view>

// Recurring dates, as the tables write them:
//
//     2/5+3T18:00       every five weeks, at 18:00 three days after the Monday of the second week
//     *-12-31T18:00     every year
//
// Each recurrence of such a date is called a turn. Weeks begin on Monday with the game's day, at 06:00. A packed table
// stores a recurring date as a date in the years 1 to 4, which the game does not use otherwise. When the table is read,
// the stored date is replaced by the date of one turn.
namespace RecurringDate {

std::optional<Date> Parse(std::string_view text);

bool IsRecurring(Date written);

// Replaces a recurring date by the date of one turn: the latest turn that has begun if the date recurs after some
// weeks, and the nearest one if it recurs every year. Returns all other dates unchanged.
Date AsOf(Date now, Date written);

// The number of the week. As long as this number stays the same, AsOf() gives the same turns.
int WeekOf(Date now);

} // namespace RecurringDate
