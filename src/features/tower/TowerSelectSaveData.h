#pragma once

#include "ui/savedata/CheckableSaveData.h"

// Remembers which towers the player has seen in the list.
class TowerSelectSaveData : public CheckableSaveData<TowerSelectSaveData> {
public:
    static const RecordTable<TowerSelectSaveData>& Describe();

protected:
    std::vector<int> ValidIds() const override;
};
