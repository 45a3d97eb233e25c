#include "ui/savedata/CheckableSaveData.h"

#include "core/RecordTable.h"

bool CheckedIdList::AnyUnchecked() const
{
    return !std::ranges::all_of(ValidIds(), [this](int id) { return IsChecked(id); });
}

void CheckedIdList::OnAfterDeserialize()
{
    const std::vector<int> valid = ValidIds();
    for (const int id : std::exchange(_checkedIds, {})) {
        if (std::ranges::find(valid, id) != valid.end())
            _checkedIds.insert(id);
    }
}

const RecordTable<CheckedIdList>& CheckedIdList::Describe()
{
    static const RecordTable<CheckedIdList> table{"CheckedIdList", {"_checkedIdsArray", &CheckedIdList::_checkedIds}};
    return table;
}

void CheckedIdList::Add(const std::vector<int>& ids)
{
    for (const int id : ids)
        _checkedIds.insert(id);
}
