#include "core/RecordTable.h"

#include <algorithm>
#include <stdexcept>

#include <fmt/format.h>

namespace Engine {

RecordDescription::RecordDescription() = default;
RecordDescription::~RecordDescription() = default;

const RecordDescription::Member* RecordDescription::Find(std::size_t key) const
{
    return key < _placeOfKey.size() && _placeOfKey[key] >= 0 ? &_members[_placeOfKey[key]] : nullptr;
}

const RecordDescription::Member* RecordDescription::Find(std::string_view name) const
{
    const auto member = std::ranges::find(_members, name, &Member::Name);
    return member == _members.end() ? nullptr : &*member;
}

void RecordDescription::BeforeWrite(const void* record) const
{
    // `_beforeWrite` calls the record's OnBeforeSerialize(), which may change members although the record is const
    // here. This does no harm, because it only fills members that exist for storing, such as a list that stands for a
    // map.
    if (_beforeWrite)
        _beforeWrite(const_cast<void*>(record));
}

void RecordDescription::AfterRead(void* record) const
{
    if (_afterRead)
        _afterRead(record);
}

void RecordDescription::Add(const Line& line)
{
    if (line.Base) {
        for (Member member : line.Base->Members()) {
            member.Offset += line.Content.Offset;
            Add(member);
        }
    } else if (line.Content.Type) {
        Add(line.Content);
    } else {
        _name = line.Content.Name;
    }
}

void RecordDescription::Add(Member member)
{
    if (member.Key == NextKey)
        member.Key = KeyCount();
    if (Find(member.Key) || Find(member.Name))
        throw std::logic_error(
            fmt::format("{} declares the key {} or the member {} twice", _name, member.Key, member.Name));
    _placeOfKey.resize(std::max(KeyCount(), member.Key + 1), -1);
    _placeOfKey[member.Key] = _members.size();
    _members.push_back(member);
}

const UnionDescription::Case* UnionDescription::Find(std::int64_t key) const
{
    const auto found = std::ranges::find(_cases, key, &Case::Key);
    return found == _cases.end() ? nullptr : &*found;
}

const UnionDescription::Case* UnionDescription::CaseOf(const void* pointer) const
{
    const auto found = std::ranges::find_if(_cases, [pointer](const Case& each) { return each.Content(pointer); });
    return found == _cases.end() ? nullptr : &*found;
}

} // namespace Engine
