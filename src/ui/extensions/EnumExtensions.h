#pragma once

#include "shared/helpers/Collections.h"
#include "shared/helpers/EnumHelper.h"

namespace EnumExtensions {

// The member that lies so many steps further by value, going round at both ends. What is no member stands before the
// first.
template <DescribedEnum Enumeration> Enumeration GetNext(Enumeration self, int steps = 1)
{
    const std::vector<Enumeration> values = Orvel::Helpers::EnumHelper::GetValues<Enumeration>();
    const int count = static_cast<int>(values.size());
    const int position = Orvel::Extensions::FirstIndexOf(values, [self](Enumeration value) { return value == self; });
    return values[((position + steps) % count + count) % count];
}

} // namespace EnumExtensions
