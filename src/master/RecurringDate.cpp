#include "master/RecurringDate.h"

#include "core/Strings.h"

namespace {

constexpr int DaysPerWeek = 7;
constexpr int MostWeeks = 99;
constexpr int LeapYear = 4;

// A date that recurs every few weeks is stored as a Date that is no real date. The decimal digits of its ticks are
// WWwwSSSSSSSS: the date recurs every WW weeks, in the ww-th of these weeks, S seconds after Monday at 00:00. For
// example, 0301 00151200 means: every 3 weeks, in the first of them, on Tuesday at 18:00.
constexpr std::int64_t SecondsPart = 100'000'000;
constexpr std::int64_t WeekPart = MostWeeks + 1;

struct WeeklyDate {
    std::int64_t Week;
    std::int64_t Weeks;
    // Counted from Monday at 00:00, although the week itself only begins at 06:00 on that Monday.
    std::int64_t Seconds;
};

Date FirstMonday()
{
    return Date(2024, 1, 1, 6);
}

// Returns how many whole periods of `days` days have passed. The result is negative if the first period has not begun
// yet.
int FullPeriods(TimeSpan passed, int days)
{
    return static_cast<int>(std::floor(passed.TotalDays() / days));
}

std::optional<Date> ParseOfLeapYear(std::string_view monthAndTime)
{
    return Date::Parse(fmt::format("{:04}{}", LeapYear, monthAndTime));
}

std::optional<Date> ParseWeekly(std::string_view text)
{
    const std::size_t slash = text.find('/');
    const std::size_t plus = text.find('+');
    const std::size_t hour = text.find('T');
    if (slash > plus || plus > hour || hour == std::string_view::npos)
        return std::nullopt;
    const auto week = ParseInt(text.substr(0, slash));
    const auto weeks = ParseInt(text.substr(slash + 1, plus - slash - 1));
    const auto day = ParseInt(text.substr(plus + 1, hour - plus - 1));
    const auto time = ParseOfLeapYear(fmt::format("-01-01{}", text.substr(hour)));
    if (!week || !weeks || !day || !time || *week < 1 || *week > *weeks || *weeks > MostWeeks || *day < 0
        || *day > *weeks * DaysPerWeek)
        return std::nullopt;
    const TimeSpan sinceMidnight = TimeSpan::FromDays(*day) + time->TimeOfDay();
    const std::int64_t seconds = sinceMidnight.Ticks() / TimeSpan::TicksPerSecond;
    return Date::FromTicks((*weeks * WeekPart + *week) * SecondsPart + seconds);
}

Date LatestTurn(Date now, const WeeklyDate& date)
{
    const int days = static_cast<int>(date.Weeks) * DaysPerWeek;
    const Date first = FirstMonday().AddDays((date.Week - 1) * DaysPerWeek);
    return first.AddDays(std::int64_t{days} * FullPeriods(now - first, days)).StartOfDay().AddSeconds(date.Seconds);
}

Date NearestYear(Date now, Date ofLeapYear)
{
    Date nearest = Date::Max();
    for (const int year : {now.Year() - 1, now.Year(), now.Year() + 1})
        nearest = std::min(nearest, ofLeapYear.AddYears(year - LeapYear),
                           [now](Date a, Date b) { return std::abs((a - now).Ticks()) < std::abs((b - now).Ticks()); });
    return nearest;
}

} // namespace

std::optional<Date> RecurringDate::Parse(std::string_view text)
{
    return text.starts_with('*') ? ParseOfLeapYear(text.substr(1)) : ParseWeekly(text);
}

bool RecurringDate::IsRecurring(Date written)
{
    return written != Date() && written.Year() <= LeapYear;
}

Date RecurringDate::AsOf(Date now, Date written)
{
    if (!IsRecurring(written))
        return written;
    if (written.Year() == LeapYear)
        return NearestYear(now, written);
    const std::int64_t weeks = written.Ticks() / SecondsPart;
    return LatestTurn(now, {weeks % WeekPart, weeks / WeekPart, written.Ticks() % SecondsPart});
}

int RecurringDate::WeekOf(Date now)
{
    return FullPeriods(now - FirstMonday(), DaysPerWeek);
}
