#include "live/result/exp/LiveResultItemCell.h"

#include "assets/sound/SoundPlayer.h"
#include "engine/motion/Tween.h"
#include "live/result/RankIcon.h"
#include "ui/items/StockIcon.h"

using namespace Shared::Services;

REGISTER_COMPONENT(LiveResultItemCell);

void LiveResultItemCell::Render(const LiveReward& reward, ScoreRank rank)
{
    _isSpecial = reward.RewardPlayType != LiveDropRewardPlayType::Solo;
    _icon->SetIconAsync(reward.Id).Forget();
    _icon->SetNumText(reward.Num);
    _background->SetBorderColor(_backgroundColors->at(std::to_underlying(rank)));
    _backRankIcon->SetUp(rank, ScoreViewType::Score);

    const int kind = std::to_underlying(reward.RewardPlayType);
    if (kind < _rankIcons.Count() && _rankIcons[kind]) {
        _rankIcons[kind]->SetUp(rank, ScoreViewType::Score);
        _rankIcons[kind]->SetActive(true);
    }
}

Task<> LiveResultItemCell::AnimateAsync()
{
    co_await Animate(this, Animated::ScaleX(this), 0, AnimationDuration);
    SoundPlayer::SE().Play(OutgameSE::LiveResultItemOpen);
    _background->SetActive(false);
    _specialFrame->SetActive(_isSpecial);
    _icon->SetActive(true);
    co_await Animate(this, Animated::ScaleX(this), 1, AnimationDuration);
}
