#pragma once

#include "engine/streams/Subject.h"
#include "ui/sorting/ISortFilterSaveData.h"

// The side of a SortFilterModel that knows no items: the player's choice, which is saved before it is told.
class SortFilterChoice {
public:
    virtual ~SortFilterChoice() = default;

    bool HasSort() const { return _sortCount > 0; }
    bool HasFilter() const { return !_groupSizes.empty(); }
    // The groups that do not begin with the entry for all.
    const std::set<int>& HasNotAllFilterIndexes() const { return _groupsWithoutAll; }

    // The stored one, less whatever the list does not offer any more.
    SortFilterSetting CurrentSetting() const;
    const Stream<SortFilterSetting>& OnUpdateSetting() const { return _onUpdate; }
    // Whether a group that has an entry for all is narrowed.
    bool IsFilterEnable() const;

    void UpdateSetting(SortFilterSetting setting);
    void ToggleSortDirection();
    void ResetAll();

protected:
    // Stores the default when there is no choice yet.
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
