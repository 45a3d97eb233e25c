#include "features/medley/booth/MedleyEditListPopup.h"

#include "engine/canvas/Rect.h"
#include "features/medley/DJBoothLive.h"
#include "features/medley/booth/DJBoothMedleyEditPresenter.h"
#include "features/medley/booth/MedleyEditListView.h"
#include "features/medley/booth/SetlistCalls.h"
#include "features/medley/difficulty/MedleyDifficultySelectPresenter.h"
#include "framework/appbase/ConfirmLoss.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/SceneManager.h"
#include "live/start/LiveStartInfo.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/IDJBoothService.h"
#include "ui/input/InputField.h"
#include "ui/scrolling/Swapper.h"

using namespace Shared::Services;

REGISTER_COMPONENT(MedleyEditListPopup, QZVPopupContentBase);

Task<> MedleyEditListPopup::OpenToSaveAsync(std::vector<int> musicIds)
{
    const std::int64_t userId = Player::Data->Profile->Id;
    const auto club = co_await ApiClient::Create<IDJBoothService>().GetUserClubAsync(userId);
    co_await OpenPopupAsync<MedleyEditListPopup>(std::make_shared<DJBoothModel>(club), 0, std::optional(musicIds));
}

Task<> MedleyEditListPopup::ShowAsync(Booth model, int scrollIndex, std::optional<std::vector<int>> saveMedley)
{
    SetTitle(saveMedley ? CommonTextType::SetlistSave : CommonTextType::SetlistEdit);
    _model = std::move(model);
    _saveMedley = saveMedley.value_or(std::vector<int>());
    _state = std::make_shared<MedleyEditListState>();
    _state->IsSavePopup = saveMedley.has_value();
    _state->OpenMedlaysCount = static_cast<int>(_model->OpenMedleys().size());
    ConnectRows();
    ConnectSwapper();
    _listView->Initialize(_state);
    _listView->SetList(_model->MedleyList);
    _listView->UpdateSelection(scrollIndex, {.Mode = Orvel::List::ScrollSnapMode::TopLeft});

    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}

void MedleyEditListPopup::ConnectRows()
{
    _state->Clear = [this](Setlist setlist) { return ClearAsync(setlist); };
    _state->Edit = [this](Setlist setlist) { return EditAsync(setlist); };
    _state->Open = [this](Setlist setlist) { return ToggleOpenAsync(setlist); };
    _state->Save = [this](Setlist setlist) { return SaveAsync(setlist); };
    _state->Play = [this](Setlist setlist) { return PlayAsync(setlist); };
    _state->Rename = std::bind_front(SetlistCalls::RenameAsync, _model);
    _state->SelectForSwap = [this](Setlist setlist, Ref<Rect> row) {
        _state->SelectedSetlist = setlist == _state->SelectedSetlist ? nullptr : setlist;
        _listView->UpdateViews();
        const auto index = std::ranges::find(_model->MedleyList, setlist) - _model->MedleyList.begin();
        const auto swap = [this](int first, int second) { return SwapAsync(first, second); };
        _swapper->SelectSwapTargetAsync(static_cast<int>(index), row, swap).Forget();
    };
}

void MedleyEditListPopup::ConnectSwapper()
{
    _swapper->Initialize();
    Watch(this, [this] { return _swapper->IsActive(); }).Subscribe(this, [this](bool isActive) {
        _state->IsSwapMode = isActive;
        _state->SelectedSetlist = nullptr;
        _listView->UpdateViews();
    });
}

void MedleyEditListPopup::UpdateViews()
{
    _state->OpenMedlaysCount = static_cast<int>(_model->OpenMedleys().size());
    _listView->UpdateViews();
}

void MedleyEditListPopup::LeaveFrom(const Setlist& setlist)
{
    const auto index = std::ranges::find(_model->MedleyList, setlist) - _model->MedleyList.begin();
    _onLoadScene.Emit(static_cast<int>(index));
    HideAsync().Forget();
}

Task<> MedleyEditListPopup::ClearAsync(Setlist setlist)
{
    if (!co_await InputField::EndOfStoring())
        co_return;
    const std::string question = Format(CommonTextType::ClearMedleyConfirm, EscapeMarkup(setlist->Title));
    if (!co_await ConfirmLossAsync("確認", question))
        co_return;
    const auto& blank = DJBoothMedley::BlanktMusicIds;
    co_await SetlistCalls::SetMusicAsync(setlist, {blank.begin(), blank.end()});
    UpdateViews();
}

Task<> MedleyEditListPopup::EditAsync(Setlist setlist)
{
    DJBoothMedleyEditPresenter::LoadAsync(*setlist).Forget();
    LeaveFrom(setlist);
    return {};
}

Task<> MedleyEditListPopup::ToggleOpenAsync(Setlist setlist)
{
    // Players must own the songs of a set list to open it to visitors. They can close it without owning the songs,
    // because some songs may have been available only with a live pass that has ended.
    if (!setlist->IsActive && !co_await CheckOwnedAsync(setlist, CommonTextType::MakePublic))
        co_return;
    const bool isChanged = co_await SetlistCalls::ToggleOpenAsync(_model, setlist);
    UpdateViews();
    if (isChanged)
        _onUpdateOpenMedley.Emit();
}

Task<> MedleyEditListPopup::SaveAsync(Setlist setlist)
{
    if (!co_await InputField::EndOfStoring())
        co_return;
    const bool hasSong = std::ranges::any_of(setlist->MusicIds, [](int id) { return id != 0; });
    const std::string question = Format(CommonTextType::OverwriteMedleyConfirm, EscapeMarkup(setlist->Title));
    if (hasSong && !co_await ConfirmLossAsync("確認", question))
        co_return;
    co_await SetlistCalls::SetMusicAsync(setlist, _saveMedley);
    UpdateViews();
}

Task<> MedleyEditListPopup::PlayAsync(Setlist setlist)
{
    if (!co_await InputField::EndOfStoring())
        co_return;
    if (!co_await CheckOwnedAsync(setlist, CommonTextType::Play))
        co_return;
    const auto live = std::make_shared<DJBoothLive>();
    live->IsEditingMedley = true;
    live->SetDJBoothData(*_model, setlist->Title, false);
    MedleyDifficultySelectPresenter::Load(setlist->MusicIds, std::make_shared<LiveStartInfo>(live));
    LeaveFrom(setlist);
}

Task<> MedleyEditListPopup::SwapAsync(int first, int second)
{
    auto& setlists = _model->MedleyList;
    const auto service = ApiClient::Create<IDJBoothService>();
    co_await service.SwapSetlistAsync(setlists.at(first)->SetlistId, setlists.at(second)->SetlistId);
    std::swap(setlists.at(first), setlists.at(second));
    std::swap(_listView->DataList().at(first), _listView->DataList().at(second));
    _state->SelectedSetlist = nullptr;
    UpdateViews();
    _onUpdateOpenMedley.Emit();
}

Task<bool> MedleyEditListPopup::CheckOwnedAsync(Setlist setlist, CommonTextType action)
{
    return setlist->CheckOwnedMusicAsync(GetText(action), [this] { UpdateViews(); }, [this] { HideAsync().Forget(); });
}
