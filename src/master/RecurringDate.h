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

// Replaces a recurring date by the date of one turn. If the date recurs every year, this is the nearest turn. If it
// recurs after some weeks, it is the latest turn whose week has begun, even if the date itself is still to come.
// Returns all other dates unchanged.
Date AsOf(Date now, Date written);

// Returns the number of the week, counted from a fixed Monday. During one week, AsOf() always returns the same date,
// unless the date recurs every year.
int WeekOf(Date now);

} // namespace RecurringDate
