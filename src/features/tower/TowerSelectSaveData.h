#pragma once

#include "ui/savedata/CheckableSaveData.h"

// The towers that the player has seen in their list.
class TowerSelectSaveData : public CheckableSaveData<TowerSelectSaveData> {
public:
    static const RecordTable<TowerSelectSaveData>& Describe();

protected:
    std::vector<int> ValidIds() const override;
};
