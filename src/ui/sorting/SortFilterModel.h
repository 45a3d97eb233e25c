#pragma once

#include "ui/sorting/FilterItem.h"
#include "ui/sorting/SortFilterChoice.h"
#include "ui/sorting/SortItem.h"

// The items of a list, the ways in which they can be sorted and filtered, and what the player has chosen. Each list has
// its own derived model, whose constructor calls Initialize().
template <class TModel> class SortFilterModel : public SortFilterChoice {
public:
    using FilterGroup = std::vector<FilterItem<TModel>>;

    const std::vector<TModel>& AllData() const { return _allData; }
    const std::vector<SortItem<TModel>>& AllSortItems() const { return _allSortItems; }
    const std::vector<FilterGroup>& AllFilterItems() const { return _allFilterItems; }

    // Returns the filtered and sorted items. An item must match one of the selected filters in every group. Items with
    // equal sort keys keep their order, even when the direction is descending.
    virtual std::vector<TModel> CurrentFilteredData() const { return FilterAndSort(_allData); }

protected:
    // `allSortItems` must have the same order as the values of the list's enum for sorting, such as MusicSortType. The
    // groups in `allFilterItems` must have the same order as the values of the list's enum for filters, such
    // as MusicFilterType. A filter for "all" is added at the beginning of each group, except for groups whose index is
    // in `groupsWithoutAll`.
    void Initialize(std::vector<TModel> allData, std::shared_ptr<ISortFilterSaveData> saveData,
                    std::vector<SortItem<TModel>> allSortItems, std::vector<FilterGroup> allFilterItems,
                    std::set<int> groupsWithoutAll = {})
    {
        _allData = std::move(allData);
        _allSortItems = std::move(allSortItems);
        _allFilterItems = std::move(allFilterItems);

        std::vector<int> groupSizes;
        for (FilterGroup& group : _allFilterItems) {
            if (!groupsWithoutAll.contains(static_cast<int>(groupSizes.size())))
                group.emplace(group.begin(), CommonTextType::All, [](const TModel&) { return true; });
            groupSizes.push_back(static_cast<int>(group.size()));
        }
        Bind(std::move(saveData), static_cast<int>(_allSortItems.size()), groupSizes, std::move(groupsWithoutAll));
    }

    // Filters and sorts only `items`. Lists with additional rules remove items first and then call this, because fewer
    // items are sorted faster.
    std::vector<TModel> FilterAndSort(std::vector<TModel> items) const
    {
        const SortFilterSetting setting = CurrentSetting();
        for (std::size_t group = 0; group < _allFilterItems.size(); ++group) {
            std::erase_if(items, [&](const TModel& item) {
                return std::ranges::none_of(setting.FilterValues()[group],
                                            [&](int index) { return _allFilterItems[group].at(index).IsMatch(item); });
            });
        }
        if (HasSort())
            _allSortItems[setting.SortType()].Sort(items, setting.SortDirection());
        return items;
    }

private:
    std::vector<TModel> _allData;
    std::vector<SortItem<TModel>> _allSortItems;
    std::vector<FilterGroup> _allFilterItems;
};
