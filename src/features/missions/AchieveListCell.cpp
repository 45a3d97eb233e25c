#include "features/missions/AchieveListCell.h"

#include "framework/ui/OnPress.h"
#include "live/result/RankIcon.h"
#include "master/music/ChartMaster.h"
#include "ui/items/RewardListPopup.h"

REGISTER_COMPONENT(AchieveListCell);

void AchieveListCell::Show(const AchieveInfo& achieve)
{
    const bool isRank = achieve.Master->Type == ChartAchieveType::Score;
    _text->SetActive(!isRank);
    _text->SetNumber(achieve.TargetValue);
    if (isRank)
        _scoreRank->SetUp(static_cast<ScoreRank>(achieve.TargetValue), ScoreViewType::Score);

    const bool isReached = achieve.State != AchieveState::None;
    _bg->SetActive(!isReached);
    _clearCover->SetActive(isReached);
    _clear->SetActive(isReached);
    if (achieve.State == AchieveState::JustComplete)
        _clear->Play();

    const Shared::Objects::Reward reward{RewardCategory::Stock, achieve.Master->RewardStockPrimaryKey,
                                         achieve.Master->RewardAmount};
    _stockIcon->SetIconAsync(reward.Id).Forget();
    _stockIcon->SetNumText(reward.Num);
    OnPress(this, _button,
            [reward] { return RewardListPopup::ShowAsync(CommonTextType::AchievedRewards, "", {reward}); });
}
