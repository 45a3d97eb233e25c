#include "shared/helpers/DateTimeHelper.h"

#include "shared/helpers/CommonTexts.h"
#include "shared/objects/MissionTypes.h"

namespace {

struct GameClock {
    std::function<Date()> Device = Date::MachineLocalNow;
    TimeSpan ServerTimeOffset;
};

GameClock& TheClock()
{
    static GameClock clock;
    return clock;
}

std::string WeekdayCharacter(int weekday)
{
    static constexpr std::array Characters{"日", "一", "二", "三", "四", "五", "六"};
    return Characters[(weekday % 7 + 7) % 7];
}

std::string MonthName(int month)
{
    static constexpr std::array Numerals{"一", "二", "三", "四", "五", "六", "七", "八", "九", "十", "十一", "十二"};
    return std::string(Numerals[month - 1]) + "月";
}

// Returns the word that replaces `count` repetitions of a pattern letter, such as the weekday for "ddd". Returns an
// empty text for patterns that give a number, such as "dd".
std::string WordFor(Date date, char letter, std::size_t count)
{
    if (letter == 'd' && count >= 3)
        return (count == 3 ? "週" : "星期") + WeekdayCharacter(static_cast<int>(date.Weekday()));
    if (letter == 'M' && count >= 3)
        return MonthName(date.Month());
    if (letter == 't' && count >= 2)
        return date.Hour() < 12 ? "上午" : "下午";
    return {};
}

} // namespace

Date DateTimeHelper::Now()
{
    return TheClock().Device() + TheClock().ServerTimeOffset;
}

void DateTimeHelper::SetServerTime(Date serverTime)
{
    TheClock().ServerTimeOffset = serverTime - TheClock().Device();
}

void DateTimeHelper::SetDeviceClock(std::function<Date()> clock)
{
    TheClock() = {.Device = std::move(clock)};
}

bool DateTimeHelper::NeedsRemainString(TimeSpan timeSpan)
{
    return timeSpan.Days() >= 0 && timeSpan.Days() < 365;
}

bool DateTimeHelper::NeedsRemainString(Date endTime)
{
    return NeedsRemainString(endTime - Now());
}

std::string DateTimeHelper::GetRemainString(Date time)
{
    const TimeSpan span = time - Now();
    if (span <= TimeSpan())
        return GetText(CommonTextType::End);
    if (!NeedsRemainString(span))
        return GetText(CommonTextType::None);
    if (span.Days() >= 1)
        return Format(CommonTextType::RemainingXDays, span.Days());
    if (span.Hours() >= 1)
        return Format(CommonTextType::RemainingXHours, span.Hours());
    if (span.Minutes() >= 1)
        return Format(CommonTextType::RemainingXMinutes, span.Minutes());
    return GetText(CommonTextType::RemainingLessThanOneMinute);
}

std::string DateTimeHelper::GetLastLoginString(Date date)
{
    const TimeSpan span = Now() - date;
    if (span.Days() >= 32)
        return GetText(CommonTextType::MoreThanOneMonthAgo);
    if (span.Days() >= 1)
        return Format(CommonTextType::DaysAgo, span.Days());
    // Below a day, the time is only given in steps, so that friends do not see the exact hour in which somebody last
    // played.
    for (const int hours : {1, 3, 6, 12}) {
        if (span.Hours() < hours)
            return Format(CommonTextType::HoursAgo, hours);
    }
    return Format(CommonTextType::HoursAgo, 24);
}

std::string DateTimeHelper::GetResetItemDetailString(DateSelectCategory resetType, int resetValue)
{
    switch (resetType) {
    case DateSelectCategory::Daily:
        return resetValue <= 1 ? GetText(CommonTextType::ResetEveryDay)
                               : Format(CommonTextType::ResetEveryXDay, resetValue);
    case DateSelectCategory::Weekly:
        return Format(CommonTextType::ResetOnDayOfWeekEveryWeek, WeekdayCharacter(resetValue));
    case DateSelectCategory::Monthly:
        return Format(CommonTextType::ResetAtDateEveryMonth, resetValue);
    default:
        return {};
    }
}

std::string DateTimeHelper::ToStringJP(Date date, std::string_view format)
{
    std::string pattern;
    while (!format.empty()) {
        const std::string_view run = format.substr(0, format.find_first_not_of(format.front()));
        const std::string word = WordFor(date, run.front(), run.size());
        pattern += word.empty() ? run : word;
        format.remove_prefix(run.size());
    }
    return date.ToString(pattern);
}
