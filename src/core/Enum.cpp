#include "core/Enum.h"

#include <algorithm>

namespace Engine {

EnumTable::EnumTable(std::initializer_list<Entry> entries) : _entries(entries) {}

EnumTable::~EnumTable() = default;

const EnumTable::Entry* EnumTable::Find(std::int64_t value) const
{
    const auto entry = std::ranges::find(_entries, value, &Entry::Value);
    return entry == _entries.end() ? nullptr : &*entry;
}

const EnumTable::Entry* EnumTable::Find(std::string_view name) const
{
    const auto entry = std::ranges::find(_entries, name, &Entry::Name);
    return entry == _entries.end() ? nullptr : &*entry;
}

std::string EnumTable::NameOf(std::int64_t value) const
{
    const Entry* entry = Find(value);
    return entry ? entry->Name : std::to_string(value);
}

std::string EnumTable::TextOf(std::int64_t value) const
{
    const Entry* entry = Find(value);
    return entry && entry->Text ? entry->Text : NameOf(value);
}

} // namespace Engine
