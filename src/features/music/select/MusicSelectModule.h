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

// The song list of every screen on which the player chooses a song. It makes sure that the list, the screen's panel
// beside it and the preview always show the same song. A MusicSelectModule can be initialized only once, so each screen
// has to load a new one: its ModuleField must set ForceUnload.
class MusicSelectModule : public FadeModuleBase {
public:
    using FadeModuleBase::InitializeAsync;

    // Offers all songs that `offer` allows. The player can sort and filter them.
    Task<> InitializeAsync(Ref<MusicSelectWindowBase> detailWindow, MusicOffer offer);
    // Offers only the songs in `musicIds`, and always shows them in the MusicSelectCarousel. The player cannot sort or
    // filter them, and the choice is not saved.
    Task<> InitializeAsFilteredAsync(Ref<MusicSelectWindowBase> detailWindow, std::vector<int> musicIds,
                                     ChartDifficulty difficulty);
    Task<> CloseAsync() override;

    std::vector<ChartItem> FilteredCharts() const { return _model->CurrentFilteredData(); }
    // Emits true when the window for sorting and filtering begins to open, and false when it begins to close.
    const Stream<bool>& OnOpeningFilter() const { return _onOpeningFilter; }
    void StopScroll();
    // Opens a popup with the song's details, in which the player can also buy it. Completes when the popup has opened.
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
    // In every mode except Solo, _multiShowObjects are shown, and _multiHideObjects are hidden.
    Wired<Node[]> _multiShowObjects{this, "_multiShowObjects", Optional};
    Wired<Node[]> _multiHideObjects{this, "_multiHideObjects", Optional};

    MusicSelectMode _mode = MusicSelectMode::Solo;
    std::shared_ptr<IMusicSelectModel> _model;
    // After InitializeAsync(), `_wholeList` and `_model` point to the same object, but only the type of `_wholeList`
    // has the functions to sort and filter the list. After InitializeAsFilteredAsync(), `_wholeList` is null, because
    // the player cannot sort or filter that list.
    std::shared_ptr<MusicSelectViewModel> _wholeList;
    IMusicSelectView* _currentView = nullptr;
    Ref<MusicSelectWindowBase> _detailWindow;
    MusicPreview _preview;
    // Changes as soon as the window begins to slide. SlidingWindow::IsOpen() only changes at the end.
    bool _isFilterOpen = false;
    Subject<bool> _onOpeningFilter;
};
