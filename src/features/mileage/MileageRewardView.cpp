#include "features/mileage/MileageRewardView.h"

#include "engine/layout/CloneShown.h"
#include "master/missions/MileageRankExtensions.h"
#include "ui/items/RewardIcon.h"

REGISTER_COMPONENT(MileageRewardView);

void MileageRewardView::Render(MileageRank rank)
{
    const auto type = MileageRankExtensions::ToLoginBonusType(rank);
    const auto days = LoginBonusItemMaster::Where([type](const LoginBonusItemMaster* day) {
        return day->LoginBonus()->Type == type && !day->RewardsPrimaryKey.empty();
    });
    for (const LoginBonusItemMaster* day : days)
        CloneShown(_iconBase)->SetIconAsync(day->Rewards().front()->ToReward()).Forget();

    if (days.empty()) {
        _notFoundText->SetText(fmt::format(fmt::runtime(_notFoundText->Text()), EnumText(rank)));
        _notFoundText->GetNode()->Parent()->SetActive(true);
    }
}
