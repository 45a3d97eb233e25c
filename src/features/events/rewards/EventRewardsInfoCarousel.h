#pragma once

#include "engine/text/Label.h"
#include "ui/carousel/PrerenderredCarousel.h"

class EventPointRewardsView;
class EventRankingRewardsView;
class LoopText;
class Tab;
struct EventAggregationBaseMaster;
struct RaidBossMaster;

// The kind of a page. It is also the index of the page's nodes in _rewardsParents and _rewardsContainers.
enum class EventRewardsType { Point, Ranking, RaidBoss };

// One page: the rewards for one kind of points, one ranking or one raid boss.
struct EventRewardsInfo {
    const EventAggregationBaseMaster* Aggregation = nullptr;
    EventRewardsType Type{};
    int CurrentRank = 0;                      // the player's rank; on a Point page, the player's points; 0 if none
    const RaidBossMaster* RaidBoss = nullptr; // set only on a page for a boss; Aggregation is null there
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
    // The next two arrays are indexed by EventRewardsType.
    Wired<Node[]> _rewardsParents{this, "_rewardsParents"};
    Wired<Node[]> _rewardsContainers{this, "_rewardsContainers"};
    Wired<Tab> _raidBossTab{this, "_raidBossTab"};
    Wired<EventPointRewardsView> _pointRewardViewBase{this, "_pointRewardViewBase"};
    Wired<EventRankingRewardsView> _rankingRewardViewBase{this, "_rankingRewardViewBase"};
};

class EventRewardsInfoCarouselCell : public PrerenderedCarouselCell<EventRewardsInfoCarouselCellView> {};

class EventRewardsInfoCarousel : public PrerenderredCarousel<EventRewardsInfoCarouselCellView, EventRewardsInfo> {};
