#pragma once

#include "ui/savedata/CheckableSaveData.h"

struct ExchangeMaster;

// The exchange shops that the player has seen in their list.
class ExchangeShopListSaveData : public CheckableSaveData<ExchangeShopListSaveData> {
public:
    // Those that the list has now, in its order.
    static std::vector<const ExchangeMaster*> ListedShops();

    static const RecordTable<ExchangeShopListSaveData>& Describe();

protected:
    std::vector<int> ValidIds() const override;
};
