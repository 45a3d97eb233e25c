#include "features/music/select/MusicSelectModule.h"

#include "assets/sound/SoundPlayer.h"
#include "features/missions/AchieveListPopUp.h"
#include "features/music/detail/MusicDetailPopup.h"
#include "features/music/detail/MusicDetailWindowView.h"
#include "features/music/select/MusicSelectCarousel.h"
#include "features/music/select/MusicSelectFilteredModel.h"
#include "features/music/select/MusicSelectGridView.h"
#include "features/music/select/MusicSelectToggleButton.h"
#include "features/music/select/MusicSelectViewModel.h"
#include "features/music/select/MusicSortFilterView.h"
#include "features/music/select/ScoreToggleButton.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/appbase/Option.h"
#include "framework/appbase/Popup.h"
#include "framework/popup/OpenPopup.h"
#include "master/music/ChartMaster.h"
#include "shared/Player.h"
#include "ui/scrolling/SlidingWindow.h"

REGISTER_COMPONENT(MusicSelectModule, FadeModuleBase);

Task<> MusicSelectModule::InitializeAsync(Ref<MusicSelectWindowBase> detailWindow, MusicOffer offer)
{
    _detailWindow = detailWindow;
    _mode = offer.Mode;
    for (const Ref<Node>& object : _multiShowObjects)
        object->SetActive(_mode != MusicSelectMode::Solo);
    for (const Ref<Node>& object : _multiHideObjects)
        object->SetActive(_mode == MusicSelectMode::Solo);

    const auto saveData = std::make_shared<MusicSelectSaveData>(MusicSelectSaveData::Load());
    _wholeList = std::make_shared<MusicSelectViewModel>(saveData, OfferedCharts(offer), detailWindow->IsMedley());
    _model = _wholeList;
    _gridView->Initialize();
    _oneLineGridView->Initialize();
    ApplyDisplayMode();
    ConnectListButtons();
    ConnectFilterWindow();
    _wholeList->OnUpdateSetting().Subscribe(this, [this] {
        RenderListButtons();
        UpdateList();
    });
    // The player can change this option while the list is open, because the menu opens on top of this screen.
    Watch(this, [] { return Option::Current().IsShowOnlyFairUseMusic; }).Skip(1).Subscribe(this, [this] {
        UpdateList();
    });

    co_await InitializeCommonAsync(saveData);
    // OnChange() emits the current type at once. This fills the list for the first time.
    _scoreToggleButton->OnChange().Subscribe(this,
                                             [this](ScoreViewType type) { _wholeList->UpdateScoreViewType(type); });
}

Task<> MusicSelectModule::InitializeAsFilteredAsync(Ref<MusicSelectWindowBase> detailWindow, std::vector<int> musicIds,
                                                    ChartDifficulty difficulty)
{
    _detailWindow = detailWindow;
    _model = std::make_shared<MusicSelectFilteredModel>(musicIds, difficulty);
    ShowView(*_carouselView);
    _toggleViewButton->SetActive(false);
    _toggleOwnedButton->SetActive(false);
    _openFilterButton->SetActive(false);

    co_await InitializeCommonAsync(nullptr);
    _scoreToggleButton->OnChange().Subscribe(this, [this] { UpdateList(); });
}

Task<> MusicSelectModule::CloseAsync()
{
    // A preview that is still loading must not interrupt the music of the next screen.
    _preview.Cancel();
    return FadeModuleBase::CloseAsync();
}

void MusicSelectModule::StopScroll()
{
    if (_currentView == _carouselView.Get())
        _carouselView->StopScroll();
}

void MusicSelectModule::ConnectListButtons()
{
    const auto toggleView = [this] {
        _wholeList->ToggleDisplayMode();
        ApplyDisplayMode();
        RenderListButtons();
        UpdateList();
    };
    const auto toggleOwned = [this] { _wholeList->SetOwnedOnly(!_wholeList->IsOwnedOnly()); };
    OnPress(this, _toggleViewButton->GetButton(), toggleView, OutgameSE::Select);
    OnPress(this, _toggleOwnedButton->GetButton(), toggleOwned, OutgameSE::Select);
}

void MusicSelectModule::ConnectFilterWindow()
{
    const auto slide = [this](bool isOpening) {
        SoundPlayer::SE().Play(isOpening ? OutgameSE::OK : OutgameSE::Cancel);
        SlideFilterWindow(isOpening);
    };
    _openFilterButton->GetButton()->OnClick.Add(this, [this, slide] { slide(!_isFilterOpen); });
    _sortFilterWindow->OnPushOpenButton().Add(this, [slide] { slide(false); });
}

Task<> MusicSelectModule::InitializeCommonAsync(std::shared_ptr<MusicSelectSaveData> saveData)
{
    co_await Player::UpdateLivePassExpireAtAsync();
    const ChartItem chosen = _mode == MusicSelectMode::DJSimulator ? nullptr : ChosenAmong(FilteredCharts());
    const Task<> firstPreview = chosen ? _preview.PlayAsync(chosen->Master->Music()) : Task<>();

    for (const IMusicSelectView* view :
         std::initializer_list<IMusicSelectView*>{_carouselView.Get(), _gridView.Get(), _oneLineGridView.Get()}) {
        view->OnSelected().Subscribe(this, [this](const ChartItem& chart) { SelectChart(chart, Scroll::ToChosen); });
        view->OnHold().Subscribe(
            this, [this](const ChartItem& chart) { ShowDetailPopupAsync(chart->Master->Music()).Forget(); });
    }
    if (const auto window = _detailWindow.As<MusicDetailWindowBase>())
        ConnectDetailWindow(*window);
    if (const auto window = _detailWindow.As<MusicDetailWindowView>())
        ConnectResults(*window);

    co_await firstPreview;
    co_await _scoreToggleButton->InitializeAsync(saveData);
}

void MusicSelectModule::ConnectDetailWindow(MusicDetailWindowBase& window)
{
    window.SetScoreViewType(_scoreToggleButton);
    if (_mode != MusicSelectMode::Solo)
        window.StayOnThisScreen(); // so that no button leads out of the room, or ends the DJ simulator's play
    window.OnPushBuyButton().Subscribe(this, [this](const ChartItem& chart) {
        StopScroll();
        const MusicMaster* music = chart->Master->Music();
        if (const std::function<void()> goToUnlock = music->GetUnlockInfo().second)
            goToUnlock();
        else
            ShowDetailPopupAsync(music).Forget();
    });
}

void MusicSelectModule::ConnectResults(MusicDetailWindowView& window)
{
    window.OnChangeDifficulty().Subscribe(this, [this](ChartDifficulty difficulty) { SwitchDifficulty(difficulty); });
    window.OnUpdateFavorite().Subscribe(this, [this] { UpdateList(Scroll::AsBefore); });
    OnPress(this, window.AchieveButton(), [this] { return ShowAchievementsAsync(); });
}

void MusicSelectModule::ShowView(IMusicSelectView& view)
{
    StopScroll();
    if (_currentView)
        _currentView->SetShown(false);
    _currentView = &view;
    view.SetShown(true);
}

void MusicSelectModule::ApplyDisplayMode()
{
    switch (_wholeList->DisplayMode()) {
    case MusicSelectDisplayMode::Grid:
        return ShowView(*_gridView);
    case MusicSelectDisplayMode::OneLine:
        return ShowView(*_oneLineGridView);
    default:
        return ShowView(*_carouselView);
    }
}

void MusicSelectModule::RenderListButtons()
{
    const bool isOwnedOnly = _wholeList->IsOwnedOnly();
    _toggleViewButton->Render(std::to_underlying(_wholeList->DisplayMode()));
    _toggleOwnedButton->Render(isOwnedOnly, GetText(isOwnedOnly ? CommonTextType::Unlocked : CommonTextType::All));
    _openFilterButton->Render(_wholeList->IsFilterEnable(), EnumText(_wholeList->SortType()));
}

void MusicSelectModule::SlideFilterWindow(bool isOpening)
{
    // The window's many check boxes are created when it is first opened, so that the screen itself opens faster.
    if (isOpening && !_sortFilterView->GetNode()->IsActive()) {
        _sortFilterView->SetActive(true);
        _sortFilterView->Edit(_wholeList);
    }
    isOpening ? _sortFilterWindow->Open() : _sortFilterWindow->Close();
    _isFilterOpen = isOpening;
    if (isOpening)
        TakeBackKey();
    _onOpeningFilter.Emit(isOpening);
}

// While the window is open, the back key closes it instead of leaving the screen.
void MusicSelectModule::TakeBackKey()
{
    const auto closeWindow = [this] {
        _sortFilterWindow->OnPushOpenButton().Invoke();
        return true;
    };
    AndroidBackKey::RegisterCallback(closeWindow, [self = Ref(this)] { return !self || !self->_isFilterOpen; });
}

void MusicSelectModule::UpdateList(Scroll scroll)
{
    std::vector<ChartItem> items = FilteredCharts();
    const ChartItem chosen = ChosenAmong(items);
    _currentView->SetData(std::move(items));
    _detailWindow->SetActive(chosen != nullptr);
    if (chosen)
        return SelectChart(chosen, scroll);

    if (_wholeList && !_isFilterOpen)
        SlideFilterWindow(true);
    if (_mode != MusicSelectMode::DJSimulator)
        _preview.BackToMenuMusic();
}

ChartItem MusicSelectModule::ChosenAmong(const std::vector<ChartItem>& items) const
{
    const ChartItem remembered = _model->GetSelectedChartModel();
    if (std::ranges::count(items, remembered) > 0)
        return remembered;
    if (items.empty())
        return nullptr;
    // When no chart is remembered, as on the first visit, chooses the first song that the player owns.
    const auto owned =
        std::ranges::find_if(items, [](const ChartItem& item) { return Player::IsOwnedMusic(item->Master->Music()); });
    return remembered || owned == items.end() ? items.front() : *owned;
}

void MusicSelectModule::SelectChart(ChartItem chart, Scroll scroll)
{
    constexpr float SecondsOfRestBeforePreview = 0.5f;
    _currentView->Select(chart, scroll == Scroll::AsBefore);
    _model->Select(chart);
    _detailWindow->OnSelectChart(chart);
    if (_mode != MusicSelectMode::DJSimulator)
        _preview.PlayAfter(SecondsOfRestBeforePreview, chart->Master->Music());
}

void MusicSelectModule::SwitchDifficulty(ChartDifficulty difficulty)
{
    if (!_model->SwitchChartDifficulty(difficulty))
        return Popup().ShowOkPopupAsync(CommonTextType::CannotSwitchDueToFilterSettings).Forget();
    const bool liesElsewhere = _wholeList && _wholeList->SortType() == MusicSortType::Level;
    UpdateList(liesElsewhere ? Scroll::ToChosen : Scroll::AsBefore);
}

Task<> MusicSelectModule::ShowAchievementsAsync()
{
    const ChartItem chart = ChosenAmong(FilteredCharts());
    if (!chart)
        return {};
    const Shared::Objects::ClearInfo* results = chart->ClearInfo.get();
    return OpenPopupAsync<AchieveListPopUp>(chart->Master, chart->Master->GetAchieves(results, results),
                                            chart->ClearInfo);
}

Task<> MusicSelectModule::ShowDetailPopupAsync(const MusicMaster* music)
{
    const auto refresh = [module = Ref(this)] {
        if (module)
            module->UpdateList(Scroll::AsBefore);
    };
    MusicDetailOffers offers{.OnBuy = refresh};
    if (_mode == MusicSelectMode::Solo) {
        offers.OnGift = [] {};
        offers.Other = music->GetUnlockInfo();
    }
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<MusicDetailPopup>();
    popup->OnUpdateFavorite().Subscribe(this, refresh);
    co_await popup->ShowAsync(music, offers);
}
