#include "features/cards/detail/AffectionRewardCellView.h"

#include "master/cards/CardGrowthMasters.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/items/RewardIcon.h"

REGISTER_COMPONENT(AffectionRewardCellView);

void AffectionRewardCellView::SetData(int cardAffection, const CardAffectionRewardMaster* rewardMaster,
                                      bool isLoopReward)
{
    const int needed = rewardMaster->Affection;
    _affection->SetText(isLoopReward ? Format(CommonTextType::AffectionRewardCondition, needed)
                                     : std::to_string(needed));

    _icon->SetIconAsync({rewardMaster->Category, rewardMaster->RewardId, rewardMaster->Amount}).Forget();
    _received->SetActive(!isLoopReward && cardAffection >= needed);
}
