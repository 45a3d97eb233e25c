#pragma once

#include <compare>
#include <concepts>
#include <cstdint>

#include "core/Numbers.h"

namespace Engine {

// A length of time in ticks of 100 ns, positive or negative.
class TimeSpan {
public:
    static constexpr std::int64_t TicksPerMillisecond = 10'000;
    static constexpr std::int64_t TicksPerSecond = 1000 * TicksPerMillisecond;
    static constexpr std::int64_t TicksPerMinute = 60 * TicksPerSecond;
    static constexpr std::int64_t TicksPerHour = 60 * TicksPerMinute;
    static constexpr std::int64_t TicksPerDay = 24 * TicksPerHour;

    constexpr TimeSpan() = default;

    // Except for ticks, the amount may have a fraction.
    static constexpr TimeSpan FromTicks(std::int64_t ticks) { return TimeSpan(ticks); }
    static constexpr TimeSpan FromMilliseconds(auto amount) { return Of(amount, TicksPerMillisecond); }
    static constexpr TimeSpan FromSeconds(auto amount) { return Of(amount, TicksPerSecond); }
    static constexpr TimeSpan FromMinutes(auto amount) { return Of(amount, TicksPerMinute); }
    static constexpr TimeSpan FromHours(auto amount) { return Of(amount, TicksPerHour); }
    static constexpr TimeSpan FromDays(auto amount) { return Of(amount, TicksPerDay); }

    constexpr std::int64_t Ticks() const { return _ticks; }

    // The parts as a clock shows them: 26 hours are 1 day and 2 hours. The parts of a negative time span are negative
    // or 0.
    constexpr int Days() const { return static_cast<int>(_ticks / TicksPerDay); }
    constexpr int Hours() const { return static_cast<int>(_ticks / TicksPerHour % 24); }
    constexpr int Minutes() const { return static_cast<int>(_ticks / TicksPerMinute % 60); }
    constexpr int Seconds() const { return static_cast<int>(_ticks / TicksPerSecond % 60); }
    constexpr int Milliseconds() const { return static_cast<int>(_ticks / TicksPerMillisecond % 1000); }

    constexpr double TotalDays() const { return static_cast<double>(_ticks) / TicksPerDay; }
    constexpr double TotalHours() const { return static_cast<double>(_ticks) / TicksPerHour; }
    constexpr double TotalMinutes() const { return static_cast<double>(_ticks) / TicksPerMinute; }
    constexpr double TotalSeconds() const { return static_cast<double>(_ticks) / TicksPerSecond; }

    constexpr auto operator<=>(const TimeSpan&) const = default;
    constexpr TimeSpan operator-() const { return TimeSpan(-_ticks); }
    constexpr TimeSpan operator+(TimeSpan other) const { return TimeSpan(_ticks + other._ticks); }
    constexpr TimeSpan operator-(TimeSpan other) const { return TimeSpan(_ticks - other._ticks); }
    constexpr TimeSpan operator*(std::int64_t factor) const { return TimeSpan(_ticks * factor); }
    constexpr TimeSpan& operator+=(TimeSpan other) { return *this = *this + other; }
    constexpr TimeSpan& operator-=(TimeSpan other) { return *this = *this - other; }

private:
    constexpr explicit TimeSpan(std::int64_t ticks) : _ticks(ticks) {}

    static constexpr TimeSpan Of(std::integral auto amount, std::int64_t unit)
    {
        return TimeSpan(static_cast<std::int64_t>(amount) * unit);
    }

    static constexpr TimeSpan Of(double amount, std::int64_t unit)
    {
        return TimeSpan(Truncate<std::int64_t>(amount * static_cast<double>(unit) + (amount < 0 ? -0.5 : 0.5)));
    }

    std::int64_t _ticks = 0;
};

} // namespace Engine
