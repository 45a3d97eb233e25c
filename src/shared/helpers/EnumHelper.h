#pragma once

#include <algorithm>

#include "core/Enum.h"

namespace Orvel::Helpers::EnumHelper {

// Returns the text that players read for a value: its display text, else the name of the enumerator, else its number.
template <DescribedEnum Enumeration> std::string GetName(Enumeration value)
{
    return EnumText(value);
}

// Returns all enumerators sorted by value. The values are compared as unsigned numbers, so negative ones come last.
template <DescribedEnum Enumeration> std::vector<Enumeration> GetValues()
{
    std::vector<Enumeration> values = EnumValues<Enumeration>();
    std::ranges::stable_sort(values, {}, [](Enumeration value) { return static_cast<std::uint64_t>(value); });
    return values;
}

} // namespace Orvel::Helpers::EnumHelper
