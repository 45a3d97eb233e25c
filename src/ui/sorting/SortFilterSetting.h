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

// How the player wants a list to be sorted and filtered. It is a part of the list's save data. It never changes: each
// edit by the player creates a new SortFilterSetting.
class SortFilterSetting {
public:
    SortFilterSetting() = default;
    SortFilterSetting(int sortType, ::SortDirection sortDirection, std::vector<std::set<int>> filterValues);

    int SortType() const { return _sortType; }
    ::SortDirection SortDirection() const { return _sortDirection; }
    // For each group of filters, the indexes of the chosen filters.
    const std::vector<std::set<int>>& FilterValues() const { return _filterValues; }

    void OnBeforeSerialize();
    // Restores FilterValues() from the stored texts, and skips entries that are not numbers.
    void OnAfterDeserialize();
    static const RecordTable<SortFilterSetting>& Describe();

private:
    int _sortType = 0;
    ::SortDirection _sortDirection = ::SortDirection::Ascending;
    std::vector<std::set<int>> _filterValues;
    std::vector<std::string> _filterValuesSaveString; // for each group a text such as "1,3"
};
