#pragma once

#include "app/header/StandardSceneBase.h"

namespace Engine {
class Button;
}
class DifficultySelectModel;
class LiveStartInfo;
class MedleyChartDifficultySelector;
class MedleyDifficultySelectClubInfo;

// The screen on which the player chooses the difficulties of a medley. The choice of the deck follows.
class MedleyDifficultySelectPresenter : public StandardSceneBase {
public:
    using Models = std::vector<std::shared_ptr<DifficultySelectModel>>;
    using StandardSceneBase::InitializeAsync;

    // Opens the screen for these songs, without waiting for it. All songs begin with the difficulty that is saved for
    // medleys.
    static void Load(const std::vector<int>& musicIds, std::shared_ptr<LiveStartInfo> startInfo = nullptr);

    // The models store the player's choice. When the player comes back from the choice of the deck, this function is
    // called again with the same models, so the choice is still there.
    Task<> InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo, Models models);
    Task<> FinishOpenAsync() override;
    Task<> CloseAsync() override;

protected:
    // The club is visible behind this screen, so there is no other background.
    BackgroundModule::Mode BackgroundMode() const override { return BackgroundModule::Mode::None; }

private:
    Task<> DecideAsync();

    Wired<MedleyChartDifficultySelector> _selector{this, "_selector"};
    Wired<Button> _decideButton{this, "_decideButton"};
    Wired<MedleyDifficultySelectClubInfo> _clubView{this, "_clubView"};
    std::shared_ptr<LiveStartInfo> _startInfo;
};
