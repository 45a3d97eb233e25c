#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "features/missions/top/MissionGroupData.h"

// The tile of one category of missions.
class MissionTile : public Component {
public:
    // The category's open groups.
    virtual void SetData(const std::vector<MissionGroupData>&) {}
    void SetNewBadgeActive(bool isActive) { _newBadge->SetActive(isActive); }
    Event<>& OnClickMissionButton() { return _button->OnClick; }

protected:
    Wired<Button> _button{this, "_button"};
    Wired<Node> _newBadge{this, "_newBadge"};
    Wired<Label> _info{this, "_info"};
};

// Tells of the present step.
class TutorialMissionTile : public MissionTile {
public:
    void SetData(const std::vector<MissionGroupData>& groups) override;
    void ShowTutorialNavigator();
};

// Tells of each group in turn.
class TimeLimitedMissionTile : public MissionTile {
public:
    void SetData(const std::vector<MissionGroupData>& groups) override;

private:
    Task<> RunTickerAsync(std::vector<MissionGroupData> groups);
};

// Tells of the highest grade so far.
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
