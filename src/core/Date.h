#pragma once

#include <compare>
#include <cstdint>
#include <iosfwd>
#include <optional>
#include <string>
#include <string_view>

#include "core/TimeSpan.h"

namespace Engine {

enum class DayOfWeek { Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday };

// A date and time of the Gregorian calendar, in ticks of 100 ns from the start of year 1. It has no time zone: dates
// are compared and printed as they are. When a calculation leaves the years 1 to 9999, the result is the first or last
// instant of this range.
class Date {
public:
    // The start of year 1.
    constexpr Date() = default;
    // Throws std::out_of_range for a day or a time that does not exist.
    Date(int year, int month, int day, int hour = 0, int minute = 0, int second = 0, int millisecond = 0);

    static constexpr Date Min() { return {}; }
    static constexpr Date Max() { return FromTicks(MaxTicks); }
    static constexpr Date UnixEpoch() { return FromTicks(62'135'596'800 * TimeSpan::TicksPerSecond); }
    static constexpr Date FromTicks(std::int64_t ticks)
    {
        Date date;
        date._ticks = Clamp<std::int64_t>(ticks, 0, MaxTicks);
        return date;
    }
    static Date FromUnixSeconds(std::int64_t seconds);
    // Reads "2024-01-31" or "2024/01/31", optionally followed by a space or "T" and a time such as "06:00", "06:00:00"
    // or "06:00:00.5".
    static std::optional<Date> Parse(std::string_view text);
    static int DaysInMonth(int year, int month);

    // The time of the machine's own clock. The game reads the engine's clock or the server's clock instead, because
    // tests can set these.
    static Date MachineUtcNow();
    static Date MachineLocalNow();

    constexpr std::int64_t Ticks() const { return _ticks; }
    std::int64_t UnixSeconds() const;
    int Year() const;
    int Month() const;
    int Day() const;
    constexpr int Hour() const { return TimeOfDay().Hours(); }
    constexpr int Minute() const { return TimeOfDay().Minutes(); }
    constexpr int Second() const { return TimeOfDay().Seconds(); }
    constexpr DayOfWeek Weekday() const { return static_cast<DayOfWeek>((_ticks / TimeSpan::TicksPerDay + 1) % 7); }
    constexpr TimeSpan TimeOfDay() const { return TimeSpan::FromTicks(_ticks % TimeSpan::TicksPerDay); }
    constexpr Date StartOfDay() const { return *this - TimeOfDay(); }

    constexpr Date AddSeconds(auto amount) const { return *this + TimeSpan::FromSeconds(amount); }
    constexpr Date AddMinutes(auto amount) const { return *this + TimeSpan::FromMinutes(amount); }
    constexpr Date AddHours(auto amount) const { return *this + TimeSpan::FromHours(amount); }
    constexpr Date AddDays(auto amount) const { return *this + TimeSpan::FromDays(amount); }
    // When the day does not exist in the new month, the result is the last day of that month. For example, one month
    // after January 31 is the last day of February.
    Date AddMonths(int months) const;
    Date AddYears(int years) const;

    // The pattern may contain yyyy yy MM M dd d HH H hh h mm m ss s, and f to fffffff for the fraction of the second.
    // All other text stays as it is.
    std::string ToString(std::string_view pattern) const;
    // Returns a text such as "2024-01-31 06:00:00", followed by the fraction of the second if there is one. Parse() can
    // read this text.
    std::string ToString() const;

    constexpr auto operator<=>(const Date&) const = default;
    constexpr Date operator+(TimeSpan span) const
    {
        return FromTicks(_ticks + Clamp(span.Ticks(), -MaxTicks, MaxTicks));
    }
    constexpr Date operator-(TimeSpan span) const
    {
        return FromTicks(_ticks - Clamp(span.Ticks(), -MaxTicks, MaxTicks));
    }
    constexpr TimeSpan operator-(Date other) const { return TimeSpan::FromTicks(_ticks - other._ticks); }
    constexpr Date& operator+=(TimeSpan span) { return *this = *this + span; }
    constexpr Date& operator-=(TimeSpan span) { return *this = *this - span; }

private:
    static constexpr std::int64_t MaxTicks = 3'652'059 * TimeSpan::TicksPerDay - 1;

    std::int64_t _ticks = 0;
};

std::ostream& operator<<(std::ostream& stream, Date date);

} // namespace Engine
