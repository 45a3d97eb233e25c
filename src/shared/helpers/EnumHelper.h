#pragma once

#include <algorithm>

#include "core/Enum.h"

namespace Orvel::Helpers::EnumHelper {

// What players read for a value: its display text, else the member's name, else its number.
template <DescribedEnum Enumeration> std::string GetName(Enumeration value)
{
    return EnumText(value);
}

// All members by value, compared without sign: negative ones come last.
template <DescribedEnum Enumeration> std::vector<Enumeration> GetValues()
{
    std::vector<Enumeration> values = EnumValues<Enumeration>();
    std::ranges::stable_sort(values, {}, [](Enumeration value) { return static_cast<std::uint64_t>(value); });
    return values;
}

} // namespace Orvel::Helpers::EnumHelper
