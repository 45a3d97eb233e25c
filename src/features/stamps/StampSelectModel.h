#pragma once

#include "engine/streams/Property.h"
#include "features/stamps/StampSelectSaveData.h"

struct StampMaster;

// Which stamps each tab of the picker offers, and which tab is open. Begins with the tab that was saved last.
class StampSelectModel {
public:
    using Stamps = std::vector<const StampMaster*>;

    const Property<StampTabCategory>& SelectedCategory() const { return _selectedCategory; }
    void SetStampCategory(StampTabCategory category) { _selectedCategory.Set(category); }
    void SaveCategory();

    Stamps GetStamps(StampTabCategory category) const;
    // The pages of the open tab.
    std::vector<Stamps> GetStampsChunked() const;

    Stamps GetStampHistory() const;
    // Puts the stamp first in the history, and saves.
    void AddHistory(int stampId);

private:
    static constexpr std::size_t HistoryLength = 16;

    StampSelectSaveData _saveData = StampSelectSaveData::Load();
    Property<StampTabCategory> _selectedCategory{_saveData.LastSelectCategory};
};
