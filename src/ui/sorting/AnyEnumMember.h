#pragma once

#include "core/Enum.h"

// An enumerator of any enumeration. Each list has its own enumerations for sorting and filtering, and this class lets
// all lists use the same widgets.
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
