#include "features/events/rewards/EventRewardsInfoCarousel.h"

#include "engine/canvas/Rect.h"
#include "engine/layout/CloneShown.h"
#include "features/events/common/EventRanks.h"
#include "features/events/rewards/EventRewardRows.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/RaidBossMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/extensions/TransformExtensions.h"
#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"
#include "ui/text/LoopText.h"

REGISTER_COMPONENT(EventRewardsInfoCarouselCellView);
REGISTER_COMPONENT(EventRewardsInfoCarouselCell, LoopCellBase);
REGISTER_COMPONENT(EventRewardsInfoCarousel, LoopListBase);

void EventRewardsInfoCarouselCellView::Render()
{
    const auto type = std::to_underlying(_data.Type);
    for (std::size_t index = 0; index < _rewardsParents.size(); ++index)
        _rewardsParents[index]->SetActive(index == static_cast<std::size_t>(type));
    _current->SetActive(_data.Type != EventRewardsType::RaidBoss);

    switch (_data.Type) {
    case EventRewardsType::Point:
        _rewardsTitle->Run(_data.Aggregation->GetName() + GetText(CommonTextType::AchievedRewards));
        SetPointRewards(_data);
        break;
    case EventRewardsType::Ranking:
        _rewardsTitle->Run(_data.Aggregation->GetName() + GetText(CommonTextType::RankingRewards));
        SetRankingRewards(_data);
        break;
    case EventRewardsType::RaidBoss:
        _rewardsTitle->Run(_data.RaidBoss->Name);
        SetRaidBossRewards(_data.RaidBoss);
        break;
    }
}

void EventRewardsInfoCarouselCellView::SetPointRewards(const EventRewardsInfo& info)
{
    _currentRank->SetNumber(info.CurrentRank);
    const Ref<Node> container = _rewardsContainers[std::to_underlying(EventRewardsType::Point)];
    TransformExtensions::DestroyChildren(container);

    auto rows = EventPointRewardMaster::Where(
        [&](const EventPointRewardMaster* row) { return row->AggregationPrimaryKey == info.Aggregation->Id; });
    std::ranges::stable_sort(rows, {}, &EventPointRewardMaster::RequiredPoint);
    Ref<EventPointRewardsView> target;
    for (const EventPointRewardMaster* row : rows) {
        const bool isReached = info.CurrentRank >= row->RequiredPoint;
        const auto view = Clone(Ref<EventPointRewardsView>(_pointRewardViewBase), container);
        view->SetData(row);
        view->SetReceivedActive(isReached);
        view->SetActive(true);
        if (!target || isReached)
            target = view;
    }
    // Scrolls the list so that the last reward that the player has reached is at the top.
    const Ref<Rect> row = target->GetRect();
    container->GetRect()->SetY(-row->Position().y - row->Height() * (1 - row->Pivot().y));
}

void EventRewardsInfoCarouselCellView::SetRankingRewards(const EventRewardsInfo& info)
{
    ShowRank(_currentRank, info.Aggregation->Event(), info.CurrentRank);
    const Ref<Node> container = _rewardsContainers[std::to_underlying(EventRewardsType::Ranking)];
    TransformExtensions::DestroyChildren(container);
    SetRankingRewards(info.Aggregation, container);
}

void EventRewardsInfoCarouselCellView::SetRankingRewards(const EventAggregationBaseMaster* aggregation,
                                                         Ref<Node> container)
{
    OrderedMap<int, std::vector<const EventRankingRewardMaster*>> ranges;
    for (const EventRankingRewardMaster* row : EventRankingRewardMaster::GetList()) {
        if (row->AggregationPrimaryKey == aggregation->Id)
            ranges[row->LowestRanking].push_back(row);
    }
    for (const auto& [best, rows] : ranges) {
        const auto view = CloneShown(_rankingRewardViewBase, container);
        view->SetData(rows);
    }
}

void EventRewardsInfoCarouselCellView::SetRaidBossRewards(const RaidBossMaster* boss)
{
    const Ref<Node> container = _rewardsContainers[std::to_underlying(EventRewardsType::RaidBoss)];
    const auto tabs = _raidBossTab->Create({CommonTextType::DamageRanking, CommonTextType::RaidHpBonus});
    ToggleExtensions::OnSelectChanged(tabs).Subscribe(this, [this, boss, container](int tab) {
        TransformExtensions::DestroyChildren(container);
        if (tab == 0)
            SetRankingRewards(boss->Aggregation(), container);
        else
            SetHpBonusRewards(boss, container);
    });
}

void EventRewardsInfoCarouselCellView::SetHpBonusRewards(const RaidBossMaster* boss, Ref<Node> container)
{
    for (const RaidBossHpBonusMaster* line : RaidBossHpBonusMaster::GetList()) {
        if (line->AggregationId != boss->AggregationPrimaryKey)
            continue;
        const auto view = CloneShown(_rankingRewardViewBase, container);
        view->SetTitle(line->Name);
        view->SetRewards(line->Rewards());
    }
}
