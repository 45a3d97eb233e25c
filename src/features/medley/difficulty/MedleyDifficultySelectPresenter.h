#pragma once

#include "app/header/StandardSceneBase.h"

namespace Engine {
class Button;
}
class DifficultySelectModel;
class LiveStartInfo;
class MedleyChartDifficultySelector;
class MedleyDifficultySelectClubInfo;

// Where the difficulties of a medley are chosen, before the deck.
class MedleyDifficultySelectPresenter : public StandardSceneBase {
public:
    using Models = std::vector<std::shared_ptr<DifficultySelectModel>>;
    using StandardSceneBase::InitializeAsync;

    // Opens the screen for these songs, on the difficulty that was last chosen for all. Does not wait for it.
    static void Load(const std::vector<int>& musicIds, std::shared_ptr<LiveStartInfo> startInfo = nullptr);

    // The models keep the choice for the way back from the deck.
    Task<> InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo, Models models);
    Task<> FinishOpenAsync() override;
    Task<> CloseAsync() override;

protected:
    // The club stands there.
    BackgroundModule::Mode BackgroundMode() const override { return BackgroundModule::Mode::None; }

private:
    Task<> DecideAsync();

    Wired<MedleyChartDifficultySelector> _selector{this, "_selector"};
    Wired<Button> _decideButton{this, "_decideButton"};
    Wired<MedleyDifficultySelectClubInfo> _clubView{this, "_clubView"};
    std::shared_ptr<LiveStartInfo> _startInfo;
};
