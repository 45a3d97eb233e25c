#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "features/missions/top/MissionGroupData.h"

// The tile of one category of missions.
class MissionTile : public Component {
public:
    // Shows the player's progress. The argument has all groups of the category that are available now. This version
    // does nothing. It is used for the achievements, whose tile shows no progress.
    virtual void SetData(const std::vector<MissionGroupData>&) {}
    void SetNewBadgeActive(bool isActive) { _newBadge->SetActive(isActive); }
    Event<>& OnClickMissionButton() { return _button->OnClick; }

protected:
    Wired<Button> _button{this, "_button"};
    Wired<Node> _newBadge{this, "_newBadge"};
    Wired<Label> _info{this, "_info"};
};

// Shows how many missions of the current step are cleared.
class TutorialMissionTile : public MissionTile {
public:
    void SetData(const std::vector<MissionGroupData>& groups) override;
    void ShowTutorialNavigator();
};

// Shows the progress in each group, one after the other.
class TimeLimitedMissionTile : public MissionTile {
public:
    void SetData(const std::vector<MissionGroupData>& groups) override;

private:
    Task<> RunTickerAsync(std::vector<MissionGroupData> groups);
};

// The tile of the chart missions, whose panels are called grades. Shows the highest grade that the player has
// completed.
class ChartMissionTile : public MissionTile {
public:
    void SetData(const std::vector<MissionGroupData>& groups) override;
};

class MissionTopView : public Component {
public:
    using ViewBase = MissionTile;
    using TutorialView = TutorialMissionTile;
    using TimeLimitedView = TimeLimitedMissionTile;
    using ChartView = ChartMissionTile;

    TutorialView& Tutorial() const { return *_tutorialView; }
    TimeLimitedView& TimeLimited() const { return *_timeLimitedView; }
    ChartView& Chart() const { return *_chartView; }
    ViewBase& Achievement() const { return *_achievementView; }

private:
    Wired<TutorialView> _tutorialView{this, "_tutorialView"};
    Wired<TimeLimitedView> _timeLimitedView{this, "_timeLimitedView"};
    Wired<ChartView> _chartView{this, "_chartView"};
    Wired<ViewBase> _achievementView{this, "_achievementView"};
};
