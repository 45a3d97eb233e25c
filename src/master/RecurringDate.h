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
// this is the turn nearest to `now`. For a date that recurs every few weeks, the next turn is returned as soon as its
// week begins. So on a Monday, "every Thursday" already becomes the Thursday of the same week.
Date AsOf(Date now, Date written);

// Returns the number of the week, counted from a fixed Monday. For dates that recur every few weeks, AsOf() moves on to
// the next turn only when this number changes. For yearly dates, it can also do so in the middle of a week.
int WeekOf(Date now);

} // namespace RecurringDate
