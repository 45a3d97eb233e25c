#pragma once

#include "shared/helpers/Collections.h"
#include "shared/helpers/EnumHelper.h"

namespace EnumExtensions {

// Returns the enumerator that comes `steps` later in the order of the values, or earlier when `steps` is negative. The
// first enumerator follows the last. If no enumerator has the value of `self`, one step leads to the first enumerator.
template <DescribedEnum Enumeration> Enumeration GetNext(Enumeration self, int steps = 1)
{
    const std::vector<Enumeration> values = Orvel::Helpers::EnumHelper::GetValues<Enumeration>();
    const int count = static_cast<int>(values.size());
    const int position = Orvel::Extensions::FirstIndexOf(values, [self](Enumeration value) { return value == self; });
    return values[((position + steps) % count + count) % count];
}

} // namespace EnumExtensions
