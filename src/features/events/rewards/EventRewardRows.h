#pragma once

#include "engine/text/Label.h"
#include "shared/objects/Reward.h"

class RewardIcon;
struct EventPointRewardMaster;
struct EventRankingRewardMaster;

class EventPointRewardsView : public Component {
public:
    void SetData(const EventPointRewardMaster* row);
    void SetReceivedActive(bool isReceived) { _received->SetActive(isReceived); }

private:
    Wired<Label> _requiredPoints{this, "_requiredPoints"};
    Wired<Label> _rewardName{this, "_rewardName"};
    Wired<RewardIcon> _rewardIcon{this, "_rewardIcon"};
    Wired<Node> _received{this, "_received"};
};

// A row with the rewards for a range of ranks or for an HP line. Its height depends on how many rows of icons it needs.
class EventRankingRewardsView : public Component {
public:
    static constexpr int GridRowCount = 5;
    static constexpr float GridHeight = 177;

    // `rows` are the rewards for one range of ranks, so all of them must have the same LowestRanking and
    // HighestRanking.
    void SetData(std::vector<const EventRankingRewardMaster*> rows);
    void SetTitle(const std::string& title);
    void SetRewards(const std::vector<Shared::Objects::Reward>& rewards);

private:
    void SetTopRankTitle(int rank);

    Wired<Node[]> _topRankTitles{this, "_topRankTitles"}; // the first one is for rank 1
    Wired<Node> _rankTitle{this, "_rankTitle"};
    Wired<Label> _rank{this, "_rank"};
    Wired<Node> _rewardIconContainer{this, "_rewardIconContainer"};
    Wired<RewardIcon> _rewardIcon{this, "_rewardIcon"};
    Wired<Label> _rewardSummary{this, "_rewardSummary"};
};
