#pragma once

#include "ui/lists/SelectableVerticalGridListManager.h"

class RewardIcon;
class UsingNumberGauge;
struct AchievementMaster;

namespace Engine {
class Label;
}

struct AchievementItem {
    const AchievementMaster* Achievement = nullptr;
    int Value = 0;
};

class AchievementListCell : public SelectableListItemViewBase<AchievementItem> {
public:
    void UpdateData(const AchievementItem& item) override;

private:
    Wired<Node> _normalBackground{this, "_normalBackground"};
    Wired<Node> _eventBackground{this, "_eventBackground"};
    Wired<RewardIcon> _rewardIcon{this, "_rewardIcon"};
    Wired<Label[]> _descriptions{this, "_descriptions"}; // they show the title, not the description
    Wired<Label> _condition{this, "_condition"};
    Wired<UsingNumberGauge> _gauge{this, "_gauge"};
    Wired<Node> _completed{this, "_completed"};
};

// A list of achievements. A tap on an achievement opens its details.
class AchievementListView : public SelectableVerticalGridListManager<AchievementListCell, AchievementItem> {
public:
    void SetData(std::vector<AchievementItem> items);

private:
    Subscription _selection;
};
