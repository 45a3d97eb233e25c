#include "features/options/sounds/presets/LiveSEPresetListPopup.h"

#include "features/multi/picks/MultiDifficultySelectPresenterBase.h"
#include "features/options/sounds/LiveSECalls.h"
#include "features/options/sounds/LiveSEPackSaveData.h"
#include "features/options/sounds/LiveSESettingPresenter.h"
#include "features/options/sounds/presets/LiveSEPresetListView.h"
#include "framework/appbase/ConfirmLoss.h"
#include "framework/appbase/Popup.h"
#include "framework/scene/SceneManager.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/IClubService.h"
#include "ui/input/InputField.h"

using Shared::Objects::LiveSE;

REGISTER_COMPONENT(LiveSEPresetListPopup, QZVPopupContentBase);

Task<> LiveSEPresetListPopup::ShowAsync()
{
    SetTitle(CommonTextType::LiveSEPresetList);
    _listView->Initialize(RowActions());
    co_await PrepareAsync(FetchAsync());

    // ValidateAvailableLivSEs() also replaces the expired hit sounds by the default ones.
    const bool hasExpired = Player::ValidateAvailableLivSEs(Player::Data->LiveSEs);
    if (hasExpired)
        _saveData->RemoveOwnedPackIdsExcept(*_ownedPackIds);

    co_await AddCloseButtonAsync();
    co_await QZVPopupContentBase::ShowAsync();
    if (hasExpired)
        co_await Popup().ShowOkPopupAsync(CommonTextType::LiveSEPackEndAvailableTime);
}

LiveSEPresetActions LiveSEPresetListPopup::RowActions()
{
    LiveSEPresetActions actions{
        .Reset = [this](Row row) { return ResetAsync(row); },
        .Apply = [this](Row row) { return ApplyAsync(row); },
        .Rename = RenameAsync,
    };
    // EditAsync() opens another screen. While a room chooses its difficulties, the player must stay on the
    // current one.
    if (!SceneManager::CurrentScene().As<MultiDifficultySelectPresenterBase>())
        actions.Edit = [this](Row row) { return EditAsync(row); };
    return actions;
}

Task<> LiveSEPresetListPopup::FetchAsync()
{
    auto info = co_await ApiClient::Create<Shared::Services::IClubService>().GetLiveSEInfoAsync();
    _ownedPackIds = std::make_shared<std::set<int>>(info.LiveSEPackIds.begin(), info.LiveSEPackIds.end());
    _saveData = std::make_shared<LiveSEPackSaveData>(LiveSEPackSaveData::Load());
    if (!info.LiveSEs.empty() && std::ranges::none_of(info.LiveSEs, &LiveSE::IsActive))
        std::ranges::min_element(info.LiveSEs, {}, &LiveSE::PresetId)->IsActive = true;

    std::vector<Row> rows;
    for (const LiveSE& preset : info.LiveSEs)
        rows.push_back(std::make_shared<LiveSEPresetModel>(preset));
    _listView->SetList(std::move(rows));
}

Task<bool> LiveSEPresetListPopup::RenameAsync(Row row, std::string name)
{
    LiveSE preset = row->Preset;
    preset.Name = std::move(name);
    return SavePresetAsync(row, preset);
}

Task<> LiveSEPresetListPopup::ResetAsync(Row row)
{
    if (!co_await InputField::EndOfStoring())
        co_return;
    const std::string question =
        CommonTextTypeExtensions::Format(CommonTextType::LiveSEPresetResetConfirm, EscapeMarkup(row->Preset.Name));
    if (!co_await ConfirmLossAsync("確認", question))
        co_return;
    LiveSE preset = row->Preset;
    preset.LiveSEIds.clear();
    if (!co_await SavePresetAsync(row, preset))
        co_return;
    _listView->UpdateViews();
    // If no preset is active on the server, FetchAsync() marks the first one as active, but only in the game. The
    // server may therefore not know yet that this preset is active, so it is told here.
    if (row->Preset.IsActive)
        co_await ApplyAsync(row);
}

Task<bool> LiveSEPresetListPopup::SavePresetAsync(Row row, LiveSE preset)
{
    if (!co_await LiveSECalls::StorePresetAsync(preset))
        co_return false;
    row->UpdatePreset(preset);
    co_return true;
}

Task<> LiveSEPresetListPopup::ApplyAsync(Row row)
{
    if (!co_await LiveSECalls::ActivateAsync(row->Preset))
        co_return;
    for (const Row& other : _listView->DataList())
        other->Preset.IsActive = other == row;
    _listView->UpdateViews();
}

Task<> LiveSEPresetListPopup::EditAsync(Row row)
{
    if (!co_await InputField::EndOfStoring())
        co_return;
    SceneManager::LoadSceneAsync<LiveSESettingPresenter>([owned = _ownedPackIds, preset = row->Preset,
                                                          saveData = _saveData](Ref<LiveSESettingPresenter> screen) {
        return screen->InitializeAsync(owned, preset, saveData);
    }).Forget();
    HideAsync().Forget();
    _onLoadScene.Emit(row->Preset.PresetId);
}
