#pragma once

#include "engine/streams/Subject.h"
#include "ui/sorting/ISortFilterSaveData.h"

// How the player wants a list to be sorted and filtered. This is the part of a SortFilterModel that does not depend on
// the type of its items. Each change is saved, and then emitted by OnUpdateSetting().
class SortFilterChoice {
public:
    virtual ~SortFilterChoice() = default;

    bool HasSort() const { return _sortCount > 0; }
    bool HasFilter() const { return !_groupSizes.empty(); }
    // The indices of the filter groups without the choice "all". Groups that are shown as tabs are an example.
    const std::set<int>& HasNotAllFilterIndexes() const { return _groupsWithoutAll; }

    // Returns the stored setting. Choices that the list no longer offers are left out.
    SortFilterSetting CurrentSetting() const;
    const Stream<SortFilterSetting>& OnUpdateSetting() const { return _onUpdate; }
    // Whether the player has chosen another filter than "all" in any group. Groups without the choice
    // "all", such as those that are shown as tabs, are ignored.
    bool IsFilterEnable() const;

    void UpdateSetting(SortFilterSetting setting);
    void ToggleSortDirection();
    void ResetAll();

protected:
    // Connects the choice to its save data, and sets what the player can choose from. If no setting has been stored
    // yet, stores the default setting.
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
