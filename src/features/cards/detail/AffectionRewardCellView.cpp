#include "features/cards/detail/AffectionRewardCellView.h"

#include "master/cards/CardGrowthMasters.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/items/StockIcon.h"

REGISTER_COMPONENT(AffectionRewardCellView);

void AffectionRewardCellView::SetData(int cardAffection, const CardAffectionRewardMaster* rewardMaster,
                                      bool isLoopReward)
{
    const int needed = rewardMaster->Affection;
    _affection->SetText(isLoopReward ? Format(CommonTextType::AffectionRewardCondition, needed)
                                     : std::to_string(needed));

    const bool isStock = rewardMaster->Category == RewardCategory::Stock;
    _icon->SetIconAsync(rewardMaster->RewardId, isStock, rewardMaster->Category).Forget();
    isStock ? _icon->SetNumText(rewardMaster->Amount) : _icon->HideNumText();
    _received->SetActive(!isLoopReward && cardAffection >= needed);
}
