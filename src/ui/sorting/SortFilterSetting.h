#pragma once

#include "core/Enum.h"
#include "core/Record.h"

#include <set>
#include <string>
#include <vector>

enum class SortDirection { Ascending, Descending };
const EnumTable& DescribeEnum(SortDirection);

namespace SortDirectionExtensions {

constexpr SortDirection Toggle(SortDirection direction)
{
    return direction == SortDirection::Ascending ? SortDirection::Descending : SortDirection::Ascending;
}

} // namespace SortDirectionExtensions

// How the player wants a list sorted and narrowed; a member of the list's save data. An edit makes a new one.
class SortFilterSetting {
public:
    SortFilterSetting() = default;
    SortFilterSetting(int sortType, ::SortDirection sortDirection, std::vector<std::set<int>> filterValues);

    int SortType() const { return _sortType; }
    ::SortDirection SortDirection() const { return _sortDirection; }
    // For each group of filters, the indexes of the chosen ones.
    const std::vector<std::set<int>>& FilterValues() const { return _filterValues; }

    void OnBeforeSerialize();
    // What is stored and no number is passed over.
    void OnAfterDeserialize();
    static const RecordTable<SortFilterSetting>& Describe();

private:
    int _sortType = 0;
    ::SortDirection _sortDirection = ::SortDirection::Ascending;
    std::vector<std::set<int>> _filterValues;
    std::vector<std::string> _filterValuesSaveString; // "1,3" for each group.
};
