#include "features/gacha/GachaDrawData.h"

#include "master/gacha/GachaMaster.h"
#include "shared/helpers/DateTimeHelper.h"

GachaDrawData::GachaDrawData(Shared::Services::GachaResponse response, const GachaDrawMaster* master,
                             std::vector<int> rouletteIds)
    : Response(std::move(response)),
      Master(master),
      DrawDate(DateTimeHelper::Now()),
      RouletteIds(std::move(rouletteIds)),
      PaidAmount(master->StockAmount),
      _selectBonusCount(Response.SelectBonusCount)
{
}
