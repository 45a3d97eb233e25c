#include "live/result/exp/RankupPopups.h"

#include "master/characters/ExpMasters.h"
#include "shared/helpers/CommonValueType.h"
#include "ui/gauges/ExpDiffModel.h"
#include "ui/views/UnitLogo.h"

REGISTER_COMPONENT(PlayerRankupPopup, RankupPopupBase);
REGISTER_COMPONENT(UnitRankupPopup, RankupPopupBase);

Task<> PlayerRankupPopup::ShowAsync(const ExpDiffModel& model)
{
    const auto [before, after] = model.Levels();
    _description->SetText(Format(CommonTextType::VoltageRecoveryDescription,
                                 UserExpMaster::GetRecoveryVoltage(before, after),
                                 CommonValueTypeExtensions::GetValue(CommonValueType::VoltageMaxAllowCount)));
    return RankupPopupBase::ShowAsync(before, after);
}

Task<> UnitRankupPopup::ShowAsync(int unitId, int beforeRank, int afterRank)
{
    _unitLogo->Show(unitId);
    return RankupPopupBase::ShowAsync(beforeRank, afterRank);
}
