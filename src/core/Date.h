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

// A reading of a Gregorian calendar clock, in ticks of 100 ns from the start of year 1. It knows no zone: dates are
// compared and printed as they stand. Arithmetic stops at the first and the last instant of the years 1 to 9999.
class Date {
public:
    // The zero date.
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
    // "2024-01-31", also with "/", then optionally a blank or "T" and "06:00", "06:00:00" or "06:00:00.5".
    static std::optional<Date> Parse(std::string_view text);
    static int DaysInMonth(int year, int month);

    // What the machine's clock shows. The game asks the engine's clock or the server's instead, which tests can move.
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
    // A day that the new month does not have becomes its last one.
    Date AddMonths(int months) const;
    Date AddYears(int years) const;

    // The letters yyyy yy MM M dd d HH H hh h mm m ss s and f to fffffff; all other text stays.
    std::string ToString(std::string_view pattern) const;
    // "2024-01-31 06:00:00", with the fraction of the second if there is one; Parse reads it back.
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
