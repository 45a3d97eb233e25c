#include "ui/sorting/SortFilterChoice.h"

void SortFilterChoice::Bind(std::shared_ptr<ISortFilterSaveData> saveData, int sortCount, std::vector<int> groupSizes,
                            std::set<int> groupsWithoutAll)
{
    _saveData = std::move(saveData);
    _sortCount = sortCount;
    _groupSizes = std::move(groupSizes);
    _groupsWithoutAll = std::move(groupsWithoutAll);
    if (!_saveData->SortFilter)
        ResetAll();
}

SortFilterSetting SortFilterChoice::CurrentSetting() const
{
    const SortFilterSetting& stored = _saveData->SortFilter.value();
    std::vector<std::set<int>> filterValues = FirstOfEachGroup();
    for (std::size_t group = 0; group < std::min(filterValues.size(), stored.FilterValues().size()); ++group) {
        std::set<int> chosen = stored.FilterValues()[group];
        const auto unknownCount =
            std::erase_if(chosen, [size = _groupSizes[group]](int index) { return index < 0 || index >= size; });
        if (!chosen.empty() || unknownCount == 0)
            filterValues[group] = std::move(chosen);
    }
    const bool isKnownSort = stored.SortType() >= 0 && stored.SortType() < _sortCount;
    return {isKnownSort ? stored.SortType() : 0, stored.SortDirection(), std::move(filterValues)};
}

bool SortFilterChoice::IsFilterEnable() const
{
    const SortFilterSetting setting = CurrentSetting();
    for (int group = 0; group < std::ssize(_groupSizes); ++group) {
        if (!_groupsWithoutAll.contains(group) && !setting.FilterValues()[group].contains(0))
            return true;
    }
    return false;
}

void SortFilterChoice::UpdateSetting(SortFilterSetting setting)
{
    _saveData->SortFilter = std::move(setting);
    SaveAndTell();
}

void SortFilterChoice::ToggleSortDirection()
{
    const SortFilterSetting now = CurrentSetting();
    UpdateSetting({now.SortType(), SortDirectionExtensions::Toggle(now.SortDirection()), now.FilterValues()});
}

void SortFilterChoice::ResetAll()
{
    _saveData->ResetSortFilter(FirstOfEachGroup());
    SaveAndTell();
}

void SortFilterChoice::SaveAndTell()
{
    _saveData->Save();
    _onUpdate.Emit(CurrentSetting());
}
