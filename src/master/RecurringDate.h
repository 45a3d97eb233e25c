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
// stores a recurring date as a date in the years 1 to 4, which the game otherwise uses only for unset dates. When the
// table is read, the stored date is replaced by the date of one turn.
namespace RecurringDate {

std::optional<Date> Parse(std::string_view text);

bool IsRecurring(Date written);

// Replaces a recurring date by the date of one of its turns, and returns all other dates unchanged. For a yearly date,
// this is the turn nearest to `now`. For a date that recurs every few weeks, it is the turn in the latest of its weeks
// that has begun. For example, on a Monday, "every Thursday" already becomes the Thursday of the same week.
Date AsOf(Date now, Date written);

// Returns the number of the week, counted from a fixed Monday. As long as this number stays the same, AsOf() returns
// the same turn of a date that recurs every few weeks. But the turn of a yearly date can change in the middle of a
// week.
int WeekOf(Date now);

} // namespace RecurringDate
