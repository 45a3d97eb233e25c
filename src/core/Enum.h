#pragma once

#include <cstdint>
#include <initializer_list>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

namespace Engine {

// The names and display texts of one enumeration, in declaration order. The header declares, in the enumeration's
// namespace (or as a friend of the class that holds it):
//
//     const EnumTable& DescribeEnum(EventType);
//
// and the source file says:
//
//     const EnumTable& DescribeEnum(EventType)
//     {
//         using enum EventType;
//         static const EnumTable table{
//             {None, "None", "無"},
//             {Medley, "Medley"},
//         };
//         return table;
//     }
class EnumTable {
public:
    struct Entry {
        template <class Enumeration>
            requires std::is_enum_v<Enumeration>
        constexpr Entry(Enumeration value, const char* name, const char* text = nullptr)
            : Value(static_cast<std::int64_t>(value)), Name(name), Text(text)
        {
        }

        std::int64_t Value;
        const char* Name;
        const char* Text; // null when the member has no display text
    };

    EnumTable(std::initializer_list<Entry> entries);
    ~EnumTable();

    std::span<const Entry> Entries() const { return _entries; }
    // Return null when the table has no such entry. When a value has two names, the first of them in the table is
    // found.
    const Entry* Find(std::int64_t value) const;
    const Entry* Find(std::string_view name) const;
    // When a value has no name, NameOf() returns its number. When it has no display text, TextOf() returns its name.
    std::string NameOf(std::int64_t value) const;
    std::string TextOf(std::int64_t value) const;

private:
    std::vector<Entry> _entries;
};

template <class Enumeration>
concept DescribedEnum = std::is_enum_v<Enumeration> && requires(Enumeration value) { DescribeEnum(value); };

template <DescribedEnum Enumeration> std::string EnumName(Enumeration value)
{
    return DescribeEnum(value).NameOf(static_cast<std::int64_t>(value));
}

template <DescribedEnum Enumeration> std::string EnumText(Enumeration value)
{
    return DescribeEnum(value).TextOf(static_cast<std::int64_t>(value));
}

template <DescribedEnum Enumeration> bool IsDefined(Enumeration value)
{
    return DescribeEnum(value).Find(static_cast<std::int64_t>(value)) != nullptr;
}

template <DescribedEnum Enumeration> std::optional<Enumeration> ParseEnum(std::string_view name)
{
    const EnumTable::Entry* entry = DescribeEnum(Enumeration{}).Find(name);
    return entry ? std::optional(static_cast<Enumeration>(entry->Value)) : std::nullopt;
}

// All members in declaration order.
template <DescribedEnum Enumeration> std::vector<Enumeration> EnumValues()
{
    std::vector<Enumeration> values;
    for (const EnumTable::Entry& entry : DescribeEnum(Enumeration{}).Entries())
        values.push_back(static_cast<Enumeration>(entry.Value));
    return values;
}

} // namespace Engine
