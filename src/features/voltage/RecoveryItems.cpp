#include "features/voltage/RecoveryItems.h"

#include "shared/Player.h"

std::vector<const StockMaster*> OwnedRecoveryItems()
{
    return StockMaster::Where([](const StockMaster* stock) {
        return stock->Category == StockCategory::VoltageRecovery && stock->IsValidTerm()
               && Player::GetStockNum(stock->Id) > 0;
    });
}
