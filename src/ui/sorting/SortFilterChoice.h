#pragma once

#include "engine/streams/Subject.h"
#include "ui/sorting/ISortFilterSaveData.h"

// The part of a SortFilterModel that does not depend on the type of its items: how the player wants the list to be
// sorted and filtered. Each change is saved before OnUpdateSetting() is emitted.
class SortFilterChoice {
public:
    virtual ~SortFilterChoice() = default;

    bool HasSort() const { return _sortCount > 0; }
    bool HasFilter() const { return !_groupSizes.empty(); }
    // The indexes of the filter groups that do not begin with a filter for "all".
    const std::set<int>& HasNotAllFilterIndexes() const { return _groupsWithoutAll; }

    // Returns the stored setting, without the choices that the list no longer offers.
    SortFilterSetting CurrentSetting() const;
    const Stream<SortFilterSetting>& OnUpdateSetting() const { return _onUpdate; }
    // Whether a filter is active. Groups without a filter for "all" do not count.
    bool IsFilterEnable() const;

    void UpdateSetting(SortFilterSetting setting);
    void ToggleSortDirection();
    void ResetAll();

protected:
    // Stores the default setting when none has been stored yet.
    void Bind(std::shared_ptr<ISortFilterSaveData> saveData, int sortCount, std::vector<int> groupSizes,
              std::set<int> groupsWithoutAll);

private:
    std::vector<std::set<int>> FirstOfEachGroup() const { return {_groupSizes.size(), std::set{0}}; }
    void SaveAndTell();

    std::shared_ptr<ISortFilterSaveData> _saveData;
    int _sortCount = 0;
    std::vector<int> _groupSizes;
    std::set<int> _groupsWithoutAll;
    Subject<SortFilterSetting> _onUpdate;
};
