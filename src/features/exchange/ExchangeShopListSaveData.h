#pragma once

#include "ui/savedata/CheckableSaveData.h"

struct ExchangeMaster;

// Remembers which exchange shops the player has already seen in the list of shops. The others are marked as new.
class ExchangeShopListSaveData : public CheckableSaveData<ExchangeShopListSaveData> {
public:
    // Returns the shops that the list shows now, in the order of the list.
    static std::vector<const ExchangeMaster*> ListedShops();

    static const RecordTable<ExchangeShopListSaveData>& Describe();

protected:
    std::vector<int> ValidIds() const override;
};
