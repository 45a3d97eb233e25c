#include "features/options/sounds/LiveSESettingPresenter.h"

#include "app/header/BackButtonModule.h"
#include "app/header/TitleHeaderModule.h"
#include "assets/sound/SoundExtensions.h"
#include "assets/sound/SoundPlayer.h"
#include "engine/audio/Audio.h"
#include "features/options/sounds/LiveSECalls.h"
#include "features/options/sounds/LiveSEPackSaveData.h"
#include "features/options/sounds/packs/LiveSEPackContentView.h"
#include "features/options/sounds/packs/LiveSEPackListView.h"
#include "features/options/sounds/packs/LiveSEPackSortFilterPopup.h"
#include "features/options/sounds/packs/LiveSEPurchaseView.h"
#include "features/options/sounds/slots/LiveSEFavoriteView.h"
#include "features/options/sounds/slots/LiveSESettingEvaluationView.h"
#include "features/options/sounds/slots/LiveSESettingNotesDesignPreview.h"
#include "framework/appbase/ConfirmLoss.h"
#include "framework/appbase/Option.h"
#include "framework/appbase/Popup.h"
#include "framework/scene/DebugStarterBase.h"
#include "master/items/StockMaster.h"
#include "net/ApiClient.h"
#include "shared/api/IClubService.h"
#include "ui/items/AskToPay.h"
#include "ui/sorting/ConnectSortButtons.h"

// Opens the screen with the preset that is in use according to the server, or else with the first one.
class LiveSESettingDebugStarter : public DebugStarterBase<LiveSESettingPresenter> {
    Task<> InitializeAsync(Ref<LiveSESettingPresenter> screen) override
    {
        using Shared::Objects::LiveSE;
        const auto info = co_await ApiClient::Create<Shared::Services::IClubService>().GetLiveSEInfoAsync();
        const auto active = std::ranges::find(info.LiveSEs, true, &LiveSE::IsActive);
        const LiveSE& preset =
            active != info.LiveSEs.end() ? *active : std::ranges::min(info.LiveSEs, {}, &LiveSE::PresetId);
        co_await screen->InitializeAsync(
            std::make_shared<std::set<int>>(info.LiveSEPackIds.begin(), info.LiveSEPackIds.end()), preset,
            std::make_shared<LiveSEPackSaveData>(LiveSEPackSaveData::Load()));
    }
};

REGISTER_COMPONENT(LiveSESettingPresenter, DisableTransitionSceneBase);
REGISTER_COMPONENT(LiveSESettingDebugStarter);

namespace {

constexpr float LoweredMusicRate = 0.2f;
constexpr float MusicFadeSeconds = 0.5f;

} // namespace

Task<> LiveSESettingPresenter::InitializeAsync(std::shared_ptr<std::set<int>> ownedPackIds,
                                               Shared::Objects::LiveSE preset,
                                               std::shared_ptr<LiveSEPackSaveData> saveData)
{
    _ownedPackIds = std::move(ownedPackIds);
    _saveData = std::move(saveData);
    _model.emplace(*_ownedPackIds, std::move(preset), _saveData);
    _titleHeaderModule->UpdateData(CommonTextType::Club, CommonTextType::LiveSESetting);
    // Always shows the first design of the notes, whichever the player has chosen, because everybody knows it.
    _notePreview->UpdateNotesAsync(0, 0, 0).Forget();

    BindPackList();
    BindSlots();
    UpdatePackList();
    if (_saveData->PackListColumnCount == 1)
        _sePackListView->ChangeColumnCount();
    return {};
}

Task<> LiveSESettingPresenter::OpenAsync()
{
    SetMusicLowered(true);
    return DisableTransitionSceneBase::OpenAsync();
}

Task<> LiveSESettingPresenter::CloseAsync()
{
    SetMusicLowered(false);
    return DisableTransitionSceneBase::CloseAsync();
}

void LiveSESettingPresenter::OnDestroy()
{
    SetMusicLowered(false);
    DisableTransitionSceneBase::OnDestroy();
}

bool LiveSESettingPresenter::IsChanged() const
{
    return _favoriteView->PresetName() != _model->CurrentPreset.Name || _model->HasChangeFavoriteSE();
}

void LiveSESettingPresenter::BindPackList()
{
    _sePackListView->Initialize(_saveData);
    SoundExtensions::AddSE(_sePackListView->OnSelected(), OutgameSE::Select)
        .Subscribe(this, [this](const LiveSEPackModel::Pointer& pack) { SelectPack(pack->Id()); });
    _purchaseView->OnPurchase().Subscribe(
        this, [this](const LiveSEPackModel::Pointer& pack) { PurchaseAsync(pack).Forget(); });

    const auto list = _model->PackListModel;
    list->OnUpdateSetting().Subscribe(this, [this] { UpdatePackList(); });
    ConnectSortButtons<LiveSEPackSortFilterPopup>(this, _sortFilterButtonView, [list] { return list; });
}

void LiveSESettingPresenter::BindSlots()
{
    _packContentView->Initialize();
    _packContentView->OnSelected().Subscribe(this,
                                             [this](const LiveSEMaster* sound) { _model->SelectedSE.Set(sound); });

    _favoriteView->Initialize(_model->CurrentPreset.Name);
    _favoriteView->List()->SetData(_model->FavoriteSEs);
    _favoriteView->List()->OnSelect().Subscribe(this,
                                                [this](const LiveSEModel::Pointer& slot) { AssignSlot(slot->Slot); });
    OnPress(this, _favoriteView->RecommendButton(), [this] { return RecommendAsync(); });
    OnPress(this, _favoriteView->SaveButton(), [this] { return SaveAsync(); });

    _model->SelectedSE.Subscribe(this, [this](const LiveSEMaster* sound) {
        _packContentView->Select(sound);
        _favoriteView->List()->RenderSettable(sound);
    });
}

void LiveSESettingPresenter::UpdatePackList()
{
    const LiveSEPackListModel& list = *_model->PackListModel;
    _sePackListView->SetList(list.CurrentFilteredData());
    _sortFilterButtonView->SetButtonTexts(LiveSEPackSortType(list.CurrentSetting().SortType()),
                                          list.CurrentSetting().SortDirection(), list.IsFilterEnable());
    SelectPack(_model->SelectedPack ? _model->SelectedPack->Id() : 0);
}

void LiveSESettingPresenter::SelectPack(int packId)
{
    _model->SelectSEPack(packId);
    _sePackListView->Select(_model->SelectedPack);
    _packNameText->SetText(_model->SelectedPack ? _model->SelectedPack->Master->Name : "");
    _packContentView->SetList(_model->SelectedContents());
    UpdateSettingViews();
}

void LiveSESettingPresenter::UpdateSettingViews()
{
    const bool isForSale = _model->SelectedPack && !_model->SelectedPack->IsOwned;
    _purchaseView->SetActive(isForSale);
    if (isForSale)
        _purchaseView->SetData(_model->SelectedPack);
    _favoriteView->SetActive(!isForSale);
    _favoriteView->RecommendButton()->SetInteractable(
        std::ranges::any_of(_model->SelectedContents(), &LiveSEMaster::IsPreset));
    _sePackListView->UpdateViews();
}

void LiveSESettingPresenter::UpdateSlots()
{
    for (int index = 0; index < std::ssize(_model->FavoriteSEs); ++index)
        _favoriteView->List()->SetData(_model->FavoriteSEs[index], index);
}

void LiveSESettingPresenter::AssignSlot(LiveSECategory slot)
{
    if (!_model->AssignSelectedSE(slot))
        return;
    UpdateSlots();
    SoundPlayer::SE().Play(OutgameSE::OK);
    _evaluationView->Pause();
}

Task<> LiveSESettingPresenter::RecommendAsync()
{
    const std::string question = CommonTextTypeExtensions::Format(CommonTextType::LiveSEPackRecommendConfirm,
                                                                  _model->SelectedPack->Master->Name);
    if (!co_await Popup().ShowOkCancelPopupAsync(question))
        co_return;
    _model->SetRecommendSEs();
    UpdateSlots();
}

Task<> LiveSESettingPresenter::SaveAsync()
{
    Shared::Objects::LiveSE preset = _model->CurrentPreset;
    preset.Name = _favoriteView->PresetName();
    preset.LiveSEIds = LiveSEModel::IdsOf(_model->FavoriteSEs);

    bool isSaved = co_await LiveSECalls::StorePresetAsync(preset);
    if (isSaved && !preset.IsActive)
        isSaved = co_await LiveSECalls::ActivateAsync(preset);
    if (!isSaved)
        co_return _favoriteView->ResetName();
    _model->CurrentPreset = preset;
    BackButtonModule::CheckAndBack();
}

Task<bool> LiveSESettingPresenter::ConfirmPurchaseAsync(LiveSEPackModel::Pointer pack)
{
    // The sale may have ended while the player was looking at the pack.
    if (!pack->IsOnSale()) {
        _purchaseView->SetData(pack);
        co_return false;
    }
    const LiveSEPackPurchaseMaster* price = pack->Purchase();
    const StockMaster* stock = StockMaster::Get(price->RequiredStockId);
    const std::string question = CommonTextTypeExtensions::Format(
        CommonTextType::ConsumItemsToPurchaseLiveSEPackConfirm,
        ConsumeStockPopupModel::AmountInText(stock, price->RequiredAmount) + stock->Name, pack->Master->Name);
    const auto answer = co_await AskToPayAsync(
        ConsumeStockPopupModel(question, stock, price->RequiredAmount),
        {.Agree = CommonTextType::Purchase, .MayLeave = [this] { return ConfirmLeavingAsync(); }});
    co_return answer.ok;
}

Task<bool> LiveSESettingPresenter::ConfirmLeavingAsync()
{
    co_return !IsChanged() || co_await ConfirmLossAsync("確認", CommonTextType::MoveSceneWithoutSavingChangesConfirm);
}

Task<> LiveSESettingPresenter::PurchaseAsync(LiveSEPackModel::Pointer pack)
{
    if (!co_await ConfirmPurchaseAsync(pack))
        co_return;
    if (!co_await LiveSECalls::BuyPackAsync(pack->Id()))
        co_return;
    pack->IsOwned = true;
    _ownedPackIds->insert(pack->Id());
    _saveData->SaveOwnedPackId(pack->Id());

    co_await Popup(CommonTextType::PurchaseComplete)
        .ShowOkPopupAsync(CommonTextTypeExtensions::Format(CommonTextType::LiveSEPackPurchased, pack->Master->Name));
    UpdateSettingViews();
}

void LiveSESettingPresenter::SetMusicLowered(bool isLowered)
{
    if (std::exchange(_isMusicLowered, isLowered) == isLowered)
        return;
    const auto rate = Animated::From(isLowered ? 1 : LoweredMusicRate, [](float value) {
        Audio::SetCategoryVolume(SoundCategory::Music, Option::Current().Volume(SoundCategory::Music) * value);
    });
    // The whole program owns this animation, not the screen, because the music is still getting louder when the screen
    // is gone.
    Animate(Owner::Program(), rate, isLowered ? LoweredMusicRate : 1, MusicFadeSeconds, {.ease = Ease::Linear});
}
