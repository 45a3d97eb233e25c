#pragma once

#include "features/multi/MultiModuleBase.h"
#include "live/ChartModel.h"

class LiveStartInfo;
class MedleyChartDifficultySelector;
class MultiDeadLineTimer;
class MultiMatchingUserView;
class MultiTicker;
class MultiUserStatus;
class PreLiveModule;

// The screen on which each member chooses the difficulty of the room's songs, before a deadline. When all have chosen,
// the live starts.
class MultiDifficultySelectPresenterBase : public MultiModuleBase {
public:
    using ChartModels = std::vector<std::shared_ptr<ChartModel>>;

    using MultiModuleBase::InitializeAsync;
    virtual Task<> InitializeAsync(std::vector<int> musicIds, Date deadline);
    Task<> FinishOpenAsync() override;
    Task<> CloseAsync() override;

    // Returns the player's charts in the order in which the room plays the songs. A song can be played twice. The
    // player has then chosen two charts for it, and plays them in the order of choice.
    static ChartModels CreateCharts(const std::vector<int>& sortedMusicIds, ChartModels chartModels);

private:
    void ShowLeavers();
    Task<> RecoverAsync();
    Task<> DecideAsync();
    Task<> SendAsync();
    Task<> StartAsync(std::vector<int> sortedMusicIds);
    std::shared_ptr<LiveStartInfo> CreateStartInfo(const std::vector<int>& sortedMusicIds) const;
    Type BackSceneType() const;

    ModuleField<PreLiveModule> _preLiveModule{this, "_preLiveModule", {.ForceUnload = true}};
    Wired<MultiDeadLineTimer> _timer{this, "_timer"};
    Wired<MultiUserStatus> _userStatus{this, "_userStatus"};
    Wired<MultiMatchingUserView[]> _userViews{this, "_userViews"};
    Wired<MedleyChartDifficultySelector> _selector{this, "_selector"};
    Wired<MultiTicker> _awaitingTicker{this, "_awaitingTicker"};
    bool _isSent = false;
    bool _isStarting = false;
};
