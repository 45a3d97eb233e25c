#pragma once

#include "core/OrderedSet.h"
#include "core/Record.h"
#include "framework/savedata/SaveData.h"
#include "ui/savedata/ICheckableSaveData.h"

// The stored side of a CheckableSaveData. Ids that no longer exist are dropped when it is loaded.
class CheckedIdList : public ICheckableSaveData {
public:
    bool IsChecked(int id) const override { return _checkedIds.contains(id); }
    bool AnyUnchecked() const;

    void OnAfterDeserialize();
    static const RecordTable<CheckedIdList>& Describe();

protected:
    // Those that exist now. Asked while loading, so the tables that it reads must be there.
    virtual std::vector<int> ValidIds() const { return {}; }
    void Add(const std::vector<int>& ids);

private:
    OrderedSet<int> _checkedIds;
};

// The base of save data that remembers seen entries. T overrides ValidIds, and its table is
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
