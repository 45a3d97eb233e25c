#pragma once

#include "core/Enum.h"

// An enumerator of any enumeration. Lists have different enumerations, and this class lets them use the same widgets.
class AnyEnumMember {
public:
    template <DescribedEnum Enumeration>
    AnyEnumMember(Enumeration member) : _table(&DescribeEnum(member)), _value(static_cast<std::int64_t>(member))
    {
    }

    std::string Name() const { return _table->NameOf(_value); }
    std::string Text() const { return _table->TextOf(_value); }

    bool operator==(const AnyEnumMember&) const = default;

private:
    const EnumTable* _table;
    std::int64_t _value;
};
