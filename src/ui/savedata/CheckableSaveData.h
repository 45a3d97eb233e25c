#pragma once

#include "core/OrderedSet.h"
#include "core/Record.h"
#include "framework/savedata/SaveData.h"
#include "ui/savedata/ICheckableSaveData.h"

// The part of CheckableSaveData that is stored: the ids of the entries that the player has seen. Ids that no longer
// exist are removed while loading.
class CheckedIdList : public ICheckableSaveData {
public:
    bool IsChecked(int id) const override { return _checkedIds.contains(id); }
    bool AnyUnchecked() const;

    void OnAfterDeserialize();
    static const RecordTable<CheckedIdList>& Describe();

protected:
    // Returns the ids of all entries that exist now. This is called while the save data is being loaded, so the tables
    // with these entries must be loaded before.
    virtual std::vector<int> ValidIds() const { return {}; }
    void Add(const std::vector<int>& ids);

private:
    OrderedSet<int> _checkedIds;
};

// The base of save data that remembers which entries of a list the player has seen. T overrides ValidIds(), and has
// this table in its Describe():
//
//     static const RecordTable<TowerSelectSaveData> table{"TowerSelectSaveData", BaseRecord<CheckedIdList>()};
template <class T> class CheckableSaveData : public CheckedIdList, public Orvel::SaveData::SaveData<T> {
public:
    void MarkAsChecked(const std::vector<int>& ids) override
    {
        Add(ids);
        this->Save();
    }
};
