#include "live/result/exp/LiveResultItemView.h"

#include "engine/layout/CloneShown.h"
#include "live/result/LiveResultData.h"
#include "live/result/exp/LiveResultItemCell.h"
#include "live/rules/LiveModel.h"
#include "live/rules/MultiScoreData.h"
#include "live/start/LiveStartInfo.h"

using Shared::Services::LiveDropRewardPlayType;

REGISTER_COMPONENT(LiveResultItemView, LiveResultExpSlideInPanelBase);

namespace {

ScoreRank RankThatEarned(LiveDropRewardPlayType type, const LiveResultData& data)
{
    if (data.LiveStartInfo->IsRehearsal)
        return ScoreRank::D;
    if (type == LiveDropRewardPlayType::Multi && data.MultiScore)
        return data.MultiScore->ScoreRank();
    return data.LiveModel->ScoreRank();
}

} // namespace

void LiveResultItemView::SetData(const LiveResultData& data)
{
    for (const auto& reward : data.LiveResult.Rewards)
        _cells.emplace_back(CloneShown(_cellBase))->Render(reward, RankThatEarned(reward.RewardPlayType, data));
    const bool isMission = data.LiveStartInfo->Kind->IsMission();
    _noDrops->SetActive(_cells.empty() && !isMission);
    _rewardsOnMap->SetActive(_cells.empty() && isMission);
}

Task<> LiveResultItemView::AnimateAsync()
{
    co_await SlideInAsync();
    for (const Ref<LiveResultItemCell>& cell : _cells) {
        cell->AnimateAsync().Forget();
        co_await Delay(IntervalMilliSeconds / 1000.0f);
    }
}
