#pragma once

#include "engine/text/Label.h"
#include "ui/carousel/PrerenderredCarousel.h"

class EventPointRewardsView;
class EventRankingRewardsView;
class LoopText;
class Tab;
struct EventAggregationBaseMaster;
struct RaidBossMaster;

// In the order of the page's parents and containers.
enum class EventRewardsType { Point, Ranking, RaidBoss };

// What one way of counting an event's points gives.
struct EventRewardsInfo {
    const EventAggregationBaseMaster* Aggregation = nullptr;
    EventRewardsType Type{};
    int CurrentRank = 0;                      // the points for the page of points; 0 for a player without any
    const RaidBossMaster* RaidBoss = nullptr; // only for its page, which has none of the others
};

class EventRewardsInfoCarouselCellView : public PrerenderedCarouselCellView<EventRewardsInfo> {
protected:
    void Render() override;

private:
    void SetPointRewards(const EventRewardsInfo& info);
    void SetRankingRewards(const EventRewardsInfo& info);
    void SetRankingRewards(const EventAggregationBaseMaster* aggregation, Ref<Node> container);
    void SetRaidBossRewards(const RaidBossMaster* boss);
    void SetHpBonusRewards(const RaidBossMaster* boss, Ref<Node> container);

    Wired<LoopText> _rewardsTitle{this, "_rewardsTitle"};
    Wired<Node> _current{this, "_current"};
    Wired<Label> _currentRank{this, "_currentRank"};
    // These two by EventRewardsType.
    Wired<Node[]> _rewardsParents{this, "_rewardsParents"};
    Wired<Node[]> _rewardsContainers{this, "_rewardsContainers"};
    Wired<Tab> _raidBossTab{this, "_raidBossTab"};
    Wired<EventPointRewardsView> _pointRewardViewBase{this, "_pointRewardViewBase"};
    Wired<EventRankingRewardsView> _rankingRewardViewBase{this, "_rankingRewardViewBase"};
};

class EventRewardsInfoCarouselCell : public PrerenderedCarouselCell<EventRewardsInfoCarouselCellView> {};

class EventRewardsInfoCarousel : public PrerenderredCarousel<EventRewardsInfoCarouselCellView, EventRewardsInfo> {};
