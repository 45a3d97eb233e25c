#pragma once

#include "engine/streams/Subject.h"
#include "features/music/select/MusicPreview.h"
#include "features/music/select/OfferedCharts.h"
#include "framework/appbase/FadeModuleBase.h"

namespace Engine {
class Button;
}
class IMusicSelectView;
class MusicDetailWindowBase;
class MusicDetailWindowView;
class MusicSelectCarousel;
class MusicSelectGridView;
struct MusicSelectSaveData;
class MusicSelectToggleButton;
class MusicSelectViewModel;
class MusicSelectWindowBase;
class MusicSortFilterView;
class ScoreToggleButton;
class SlidingWindow;

// The song list of every screen on which songs are chosen. It keeps the list, the screen's panel beside it and the
// preview in step. A screen asks for it with ForceUnload, and initializes it once.
class MusicSelectModule : public FadeModuleBase {
public:
    using FadeModuleBase::InitializeAsync;

    // All songs, to be sorted and narrowed by the player.
    Task<> InitializeAsync(Ref<MusicSelectWindowBase> detailWindow, MusicOffer offer);
    // Only these songs, on the wheel, and nothing is remembered.
    Task<> InitializeAsFilteredAsync(Ref<MusicSelectWindowBase> detailWindow, std::vector<int> musicIds,
                                     ChartDifficulty difficulty);
    Task<> CloseAsync() override;

    std::vector<ChartItem> FilteredCharts() const { return _model->CurrentFilteredData(); }
    // True when the window of sorts and filters begins to open, false when it begins to close.
    const Stream<bool>& OnOpeningFilter() const { return _onOpeningFilter; }
    void StopScroll();
    // Where it can be bought. Done when the dialog has opened.
    Task<> ShowDetailPopupAsync(const MusicMaster* music);

private:
    enum class Scroll { ToChosen, AsBefore };

    void ConnectListButtons();
    void ConnectFilterWindow();
    Task<> InitializeCommonAsync(std::shared_ptr<MusicSelectSaveData> saveData);
    void ConnectDetailWindow(MusicDetailWindowBase& window);
    void ConnectResults(MusicDetailWindowView& window);

    void ShowView(IMusicSelectView& view);
    void ApplyDisplayMode();
    void RenderListButtons();
    void SlideFilterWindow(bool isOpening);
    void TakeBackKey();

    void UpdateList(Scroll scroll = Scroll::ToChosen);
    ChartItem ChosenAmong(const std::vector<ChartItem>& items) const;
    void SelectChart(ChartItem chart, Scroll scroll);
    void SwitchDifficulty(ChartDifficulty difficulty);
    Task<> ShowAchievementsAsync();

    Wired<MusicSelectCarousel> _carouselView{this, "_carouselView"};
    Wired<MusicSelectGridView> _gridView{this, "_gridView"};
    Wired<MusicSelectGridView> _oneLineGridView{this, "_oneLineGridView"};
    Wired<MusicSelectToggleButton> _toggleViewButton{this, "_toggleViewButton"};
    Wired<MusicSelectToggleButton> _toggleOwnedButton{this, "_toggleOwnedButton"};
    Wired<MusicSelectToggleButton> _openFilterButton{this, "_openFilterButton"};
    Wired<SlidingWindow> _sortFilterWindow{this, "_sortFilterWindow"};
    Wired<MusicSortFilterView> _sortFilterView{this, "_sortFilterView"};
    Wired<ScoreToggleButton> _scoreToggleButton{this, "_scoreToggleButton"};
    // What is shown and hidden in every mode but Solo.
    Wired<Node[]> _multiShowObjects{this, "_multiShowObjects", Optional};
    Wired<Node[]> _multiHideObjects{this, "_multiHideObjects", Optional};

    MusicSelectMode _mode = MusicSelectMode::Solo;
    std::shared_ptr<IMusicSelectModel> _model;
    std::shared_ptr<MusicSelectViewModel> _wholeList; // The same, or null for a list of given songs.
    IMusicSelectView* _currentView = nullptr;
    Ref<MusicSelectWindowBase> _detailWindow;
    MusicPreview _preview;
    bool _isFilterOpen = false; // From the beginning of the slide, unlike the window's own.
    Subject<bool> _onOpeningFilter;
};
