#include "ui/NumberExtensions.h"

#include "core/Format.h"
#include "core/Numbers.h"
#include "shared/helpers/StringExtensions.h"

std::string NumberExtensions::ToCommaString(std::int64_t number)
{
    return Format("{0:#,0}", number);
}

int NumberExtensions::WholePercent(float fraction)
{
    return Truncate(fraction * 100 + 0.001f);
}

std::string NumberExtensions::ToMB(std::int64_t bytes)
{
    return Engine::Format("{0:F2}MB", static_cast<double>(bytes) / 1024 / 1024);
}

std::string NumberExtensions::GetOrdinal(int number)
{
    return Orvel::Extensions::GetOrdinal(number);
}
