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
    _noDrops->SetActive(_cells.empty());
    // A quest's map hands over what was won there.
    if (data.LiveStartInfo->IsQuest() && data.LiveModel->ClearRank() != Shared::Objects::ClearRank::NotClear)
        _noDrops->SetText("報酬會在巡迴的地圖上領取");
}

Task<> LiveResultItemView::AnimateAsync()
{
    co_await SlideInAsync();
    for (const Ref<LiveResultItemCell>& cell : _cells) {
        cell->AnimateAsync().Forget();
        co_await Delay(IntervalMilliSeconds / 1000.0f);
    }
}
