#pragma once

#include "app/header/StandardSceneBase.h"
#include "features/music/select/MusicPreview.h"

namespace Engine {
class Button;
class Label;
} // namespace Engine
class CardIcon;
class DeckPowerGauge;
class LiveStartInfo;
class LiveStartTowerInfo;
class PreLiveModule;
class Swapper;
class TowerBonusView;

// The last screen before the live on a floor of a tower. Shows the deck of sixteen cards, the power that the floor
// needs, and the start button.
class TowerDeckSelectPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo);
    Task<> FinishOpenAsync() override;
    Task<> CloseAsync() override;

protected:
    BackgroundModule::Mode BackgroundMode() const override { return BackgroundModule::Mode::Live; }

private:
    void ShowDeck();
    Task<> TapSlotAsync(int slot);
    Task<> SwapAsync(int first, int second);
    Task<> RecommendAsync();
    Task<> ShowClubItemsAsync();
    Task<> StartAsync();

    ModuleField<PreLiveModule> _preLiveModule{this, "_preLiveModule", {.ForceUnload = true}};
    Wired<TowerBonusView> _bonusView{this, "_bonusView"};
    Wired<Button> _recommendButton{this, "_recommendButton"};
    Wired<Swapper> _swapper{this, "_swapper"};
    Wired<CardIcon[]> _mainCards{this, "_mainCards"};
    Wired<DeckPowerGauge> _gaugeView{this, "_gaugeView"};
    Wired<Label> _deckPowerText{this, "_deckPowerText"};
    Wired<Button> _clubDetailButton{this, "_clubDetailButton"};

    std::shared_ptr<LiveStartInfo> _startInfo;
    std::shared_ptr<LiveStartTowerInfo> _towerInfo;
    MusicPreview _previewMusic;
};
