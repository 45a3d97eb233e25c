#include "core/Date.h"

#include <chrono>
#include <ctime>
#include <ostream>
#include <stdexcept>

#include <fmt/format.h>

namespace Engine {
namespace {

namespace chrono = std::chrono;

constexpr std::int64_t EpochDay = Date::UnixEpoch().Ticks() / TimeSpan::TicksPerDay;
constexpr int FractionDigits = 7;

chrono::year_month_day CalendarOf(Date date)
{
    return chrono::sys_days(chrono::days(date.Ticks() / TimeSpan::TicksPerDay - EpochDay));
}

bool Exists(int year, int month, int day, int hour, int minute, int second)
{
    const auto within = [](int value, int low, int high) { return value >= low && value <= high; };
    return within(year, 1, 9999) && within(month, 1, 12) && within(day, 1, Date::DaysInMonth(year, month))
           && within(hour, 0, 23) && within(minute, 0, 59) && within(second, 0, 59);
}

// Reads a text piece by piece. Each piece that was read is removed from the front of `Text`.
struct Scanner {
    bool Skip(std::string_view anyOf)
    {
        const bool found = !Text.empty() && anyOf.contains(Text.front());
        Text.remove_prefix(found);
        return found;
    }

    // Reads a number of up to `mostDigits` digits. Returns how many digits there were.
    int Number(int& value, int mostDigits)
    {
        int count = 0;
        for (value = 0; count < mostDigits && !Text.empty() && Text[0] >= '0' && Text[0] <= '9'; ++count) {
            value = value * 10 + (Text[0] - '0');
            Text.remove_prefix(1);
        }
        return count;
    }

    std::string_view Text;
};

std::optional<std::string> FormatField(Date date, char letter, std::size_t count)
{
    const auto padded = [count](int value) { return fmt::format("{:0{}}", value, count); };
    switch (letter) {
    case 'y':
        return padded(count <= 2 ? date.Year() % 100 : date.Year());
    case 'M':
        return padded(date.Month());
    case 'd':
        return padded(date.Day());
    case 'H':
        return padded(date.Hour());
    case 'h':
        return padded((date.Hour() + 11) % 12 + 1);
    case 'm':
        return padded(date.Minute());
    case 's':
        return padded(date.Second());
    case 'f':
        return fmt::format("{:0{}}", date.Ticks() % TimeSpan::TicksPerSecond, FractionDigits).substr(0, count);
    default:
        return std::nullopt;
    }
}

} // namespace

Date::Date(int year, int month, int day, int hour, int minute, int second, int millisecond)
{
    if (!Exists(year, month, day, hour, minute, second) || millisecond < 0 || millisecond > 999)
        throw std::out_of_range(fmt::format("There is no {}-{}-{} {}:{}:{}", year, month, day, hour, minute, second));
    const chrono::sys_days start = chrono::year(year) / month / day;
    *this = UnixEpoch() + TimeSpan::FromDays(start.time_since_epoch().count());
    *this += TimeSpan::FromMilliseconds(((hour * 60 + minute) * 60 + second) * 1000 + millisecond);
}

Date Date::FromUnixSeconds(std::int64_t seconds)
{
    constexpr std::int64_t Reach = MaxTicks / TimeSpan::TicksPerSecond;
    return UnixEpoch().AddSeconds(Clamp(seconds, -Reach, Reach));
}

std::optional<Date> Date::Parse(std::string_view text)
{
    Scanner in{text};
    int year = 0, month = 0, day = 0, hour = 0, minute = 0, second = 0, fraction = 0;
    if (!(in.Number(year, 4) == 4 && in.Skip("-/") && in.Number(month, 2) && in.Skip("-/") && in.Number(day, 2)))
        return std::nullopt;
    if (in.Skip(" T")) {
        if (!(in.Number(hour, 2) && in.Skip(":") && in.Number(minute, 2) == 2))
            return std::nullopt;
        const bool hasSeconds = in.Skip(":");
        if (hasSeconds && in.Number(second, 2) != 2)
            return std::nullopt;
        if (hasSeconds && in.Skip("."))
            for (int digits = in.Number(fraction, FractionDigits); digits < FractionDigits; ++digits)
                fraction *= 10;
    }
    if (!in.Text.empty() || !Exists(year, month, day, hour, minute, second))
        return std::nullopt;
    return Date(year, month, day, hour, minute, second) + TimeSpan::FromTicks(fraction);
}

int Date::DaysInMonth(int year, int month)
{
    return static_cast<unsigned>((chrono::year(year) / month / chrono::last).day());
}

Date Date::MachineUtcNow()
{
    const chrono::nanoseconds sinceEpoch = chrono::system_clock::now().time_since_epoch();
    return UnixEpoch() + TimeSpan::FromTicks(sinceEpoch.count() / 100);
}

Date Date::MachineLocalNow()
{
    const Date now = MachineUtcNow();
    const std::time_t seconds = now.UnixSeconds();
    std::tm local{};
    localtime_r(&seconds, &local);
    return now.AddSeconds(local.tm_gmtoff);
}

std::int64_t Date::UnixSeconds() const
{
    return _ticks / TimeSpan::TicksPerSecond - UnixEpoch()._ticks / TimeSpan::TicksPerSecond;
}

int Date::Year() const
{
    return static_cast<int>(CalendarOf(*this).year());
}

int Date::Month() const
{
    return static_cast<unsigned>(CalendarOf(*this).month());
}

int Date::Day() const
{
    return static_cast<unsigned>(CalendarOf(*this).day());
}

Date Date::AddMonths(int months) const
{
    const std::int64_t total = std::int64_t{Year()} * 12 + Month() - 1 + months;
    if (total < 12)
        return Min();
    if (total >= 10'000 * 12)
        return Max();
    const int year = total / 12;
    const int month = total % 12 + 1;
    return Date(year, month, std::min(Day(), DaysInMonth(year, month))) + TimeOfDay();
}

Date Date::AddYears(int years) const
{
    return AddMonths(Clamp(years, -10'000, 10'000) * 12);
}

std::string Date::ToString(std::string_view pattern) const
{
    std::string text;
    while (!pattern.empty()) {
        const std::string_view run = pattern.substr(0, pattern.find_first_not_of(pattern.front()));
        text += FormatField(*this, run.front(), run.size()).value_or(std::string(run));
        pattern.remove_prefix(run.size());
    }
    return text;
}

std::string Date::ToString() const
{
    if (_ticks % TimeSpan::TicksPerSecond == 0)
        return ToString("yyyy-MM-dd HH:mm:ss");
    const std::string text = ToString("yyyy-MM-dd HH:mm:ss.fffffff");
    return text.substr(0, text.find_last_not_of('0') + 1);
}

std::ostream& operator<<(std::ostream& stream, Date date)
{
    return stream << date.ToString();
}

} // namespace Engine
