#include "features/events/rewards/EventRewardRows.h"

#include "core/Strings.h"
#include "engine/canvas/Rect.h"
#include "engine/layout/CloneShown.h"
#include "master/events/EventAggregationMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/items/RewardIcon.h"

using Shared::Objects::Reward;

REGISTER_COMPONENT(EventPointRewardsView);
REGISTER_COMPONENT(EventRankingRewardsView);

void EventPointRewardsView::SetData(const EventPointRewardMaster* row)
{
    const Reward reward = row->ToReward();
    _requiredPoints->SetText(fmt::format("{}Pt", row->RequiredPoint));
    _rewardIcon->SetIconAsync(reward).Forget();
    _rewardName->SetText(row->Amount > 1 ? fmt::format("{}\nx{}", reward.Name(), row->Amount) : reward.Name());
}

void EventRankingRewardsView::SetData(std::vector<const EventRankingRewardMaster*> rows)
{
    if (rows.empty())
        return;
    const int best = rows.front()->LowestRanking;
    const int worst = rows.front()->HighestRanking;
    if (best == worst && best >= 1 && best <= std::ssize(_topRankTitles))
        SetTopRankTitle(best);
    else
        SetTitle(Format(CommonTextType::EventRankNumber, best, worst));

    std::ranges::sort(rows, {}, &EventRankingRewardMaster::Id);
    std::vector<Reward> rewards;
    for (const EventRankingRewardMaster* row : rows)
        rewards.push_back(row->ToReward());
    SetRewards(rewards);
}

void EventRankingRewardsView::SetTopRankTitle(int rank)
{
    _rankTitle->SetActive(false);
    _topRankTitles[rank - 1]->SetActive(true);
}

void EventRankingRewardsView::SetTitle(const std::string& title)
{
    _rankTitle->SetActive(true);
    _rank->SetText(title);
}

void EventRankingRewardsView::SetRewards(const std::vector<Reward>& rewards)
{
    std::vector<std::string> lines;
    for (const Reward& reward : rewards) {
        const Ref<RewardIcon> icon = CloneShown(_rewardIcon, _rewardIconContainer);
        icon->SetIconAsync(reward).Forget();
        lines.push_back(reward.Category == RewardCategory::Honor ? GetText(CommonTextType::Honor)
                                                                 : reward.NameAndNum());
    }
    _rewardSummary->SetText(fmt::to_string(fmt::join(lines, "\n")));
    const int furtherRows = (static_cast<int>(rewards.size()) - 1) / GridRowCount;
    GetRect()->SetHeight(GetRect()->Height() + static_cast<float>(furtherRows) * GridHeight);
}
