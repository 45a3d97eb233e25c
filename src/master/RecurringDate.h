#pragma once

#include "core/Date.h"

#include <optional>
#include <string_view>

// Recurring dates, as the tables write them:
//
//     2/5+3T18:00       in the second of every five weeks: three days after its Monday, at 18:00
//     *-12-31T18:00     every year: on 31 December, at 18:00
//
// Each recurrence of such a date is called a turn. Weeks begin on Monday with the game's day, at 06:00. A packed table
// stores a recurring date as a date in the years 1 to 4, which the game does not use otherwise. When the table is read,
// the stored date is replaced by the date of one turn.
namespace RecurringDate {

std::optional<Date> Parse(std::string_view text);

bool IsRecurring(Date written);

// Replaces a recurring date by the date of one turn. If the date recurs every year, this is the nearest turn. If it
// recurs after some weeks, this is the turn of the latest such week that has begun: from Monday on, a date on Thursdays
// becomes the Thursday of this week. Returns all other dates unchanged.
Date AsOf(Date now, Date written);

// Returns the number of the week, counted from a fixed Monday. For dates that recur after some weeks, AsOf() returns
// the same turn during the whole week. For dates that recur every year, the turn can change in the middle of a week.
int WeekOf(Date now);

} // namespace RecurringDate
