#include "ui/NumberExtensions.h"

#include "core/Format.h"

std::string NumberExtensions::ToCommaString(int number)
{
    return Format("{0:#,0}", number);
}

std::string NumberExtensions::ToMB(std::int64_t bytes)
{
    return Engine::Format("{0:F2}MB", static_cast<double>(bytes) / 1024 / 1024);
}

std::string_view NumberExtensions::GetOrdinal(int number)
{
    static constexpr std::array<std::string_view, 4> suffixes{"th", "st", "nd", "rd"};
    const int lastDigit = number % 10;
    return number < 0 || number / 10 % 10 == 1 || lastDigit > 3 ? suffixes[0] : suffixes[lastDigit];
}
