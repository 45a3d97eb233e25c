#include "features/options/sounds/LiveSEPackModel.h"

#include "shared/helpers/DateTimeHelper.h"

std::vector<const LiveSEMaster*> LiveSEPackModel::Contents() const
{
    return LiveSEMaster::Where([this](const LiveSEMaster* sound) { return sound->LiveSEPackMasterPrimaryKey == Id(); });
}

std::optional<Date> LiveSEPackModel::NearEndOfUse() const
{
    if (IsOwned && DateTimeHelper::NeedsRemainString(Master->EndDate))
        return Master->EndDate;
    return {};
}

std::optional<Date> LiveSEPackModel::NearEndOfSale() const
{
    if (!IsOwned && IsOnSale() && DateTimeHelper::NeedsRemainString(Purchase()->EndDate))
        return Purchase()->EndDate;
    return {};
}
