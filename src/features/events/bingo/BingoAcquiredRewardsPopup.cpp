#include "features/events/bingo/BingoAcquiredRewardsPopup.h"

#include "engine/layout/CloneShown.h"
#include "master/events/BingoMasters.h"
#include "ui/items/RewardWithName.h"

REGISTER_COMPONENT(BingoAcquiredRewardsPopup, QZVPopupContentBase);

Task<> BingoAcquiredRewardsPopup::ShowAsync(OrderedMap<int, int> rewards)
{
    SetTitle(CommonTextType::AcquiredRewards);
    for (const auto& [rewardId, count] : rewards) {
        const BingoRewardMaster* row = BingoRewardMaster::Get(rewardId);
        const int category = std::to_underlying(row->Category);
        _sections[category]->SetActive(true);
        for (int copy = 0; copy < count; ++copy)
            CloneShown(_rewardViewBase, _rewardsContainers[category])->Render(row->ToReward());
    }

    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}
