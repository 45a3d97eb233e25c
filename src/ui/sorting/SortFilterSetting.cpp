#include "ui/sorting/SortFilterSetting.h"

#include "core/RecordTable.h"
#include "core/Strings.h"

const EnumTable& DescribeEnum(SortDirection)
{
    using enum SortDirection;
    static const EnumTable table{{Ascending, "Ascending"}, {Descending, "Descending"}};
    return table;
}

SortFilterSetting::SortFilterSetting(int sortType, ::SortDirection sortDirection,
                                     std::vector<std::set<int>> filterValues)
    : _sortType(sortType), _sortDirection(sortDirection), _filterValues(std::move(filterValues))
{
}

void SortFilterSetting::OnBeforeSerialize()
{
    _filterValuesSaveString.clear();
    for (const std::set<int>& group : _filterValues)
        _filterValuesSaveString.push_back(fmt::format("{}", fmt::join(group, ",")));
}

void SortFilterSetting::OnAfterDeserialize()
{
    _filterValues.clear();
    for (const std::string& stored : _filterValuesSaveString) {
        std::set<int>& group = _filterValues.emplace_back();
        for (const std::string& piece : Split(stored, ',')) {
            if (const std::optional<int> index = ParseInt(piece))
                group.insert(*index);
        }
    }
}

const RecordTable<SortFilterSetting>& SortFilterSetting::Describe()
{
    static const RecordTable<SortFilterSetting> table{
        "SortFilterSetting",
        {"_sortType", &SortFilterSetting::_sortType},
        {"_sortDirection", &SortFilterSetting::_sortDirection},
        {"_filterValuesSaveString", &SortFilterSetting::_filterValuesSaveString},
    };
    return table;
}
