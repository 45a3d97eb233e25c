#include "features/stamps/StampFavoritePresenter.h"

#include "app/header/BackButtonModule.h"
#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "assets/sound/SoundPlayer.h"
#include "features/stamps/StampCarousel.h"
#include "features/stamps/StampGridView.h"
#include "features/stamps/StampTab.h"
#include "framework/appbase/Popup.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/ui/OnPress.h"
#include "net/ApiClient.h"
#include "net/UnlessRefused.h"
#include "shared/Player.h"
#include "shared/api/IUserService.h"

class StampFavoriteDebugStarter : public DebugStarterBase<StampFavoritePresenter> {};

REGISTER_COMPONENT(StampFavoritePresenter, DisableTransitionSceneBase);
REGISTER_COMPONENT(StampFavoriteDebugStarter);

static const SceneLink stampFavoriteLink("StampFavorite");

Task<> StampFavoritePresenter::InitializeAsync()
{
    _titleHeaderModule->UpdateData(CommonTextType::FavoriteStamps, CommonTextType::Settings);
    _model.emplace();
    _tab->OnSelectChanged(StampTabCategory::Common).Subscribe(this, [this](StampTabCategory category) {
        _model->Category.SetStampCategory(category);
    });
    _tab->Hide(StampTabCategory::Favorites);
    _favoriteStamps->SetData(_model->FavoriteStamps());

    _stampCarousel->OnSelectedChanged().Subscribe(this, [this] { _model->DeselectPageStamp(); });
    _favoriteStamps->OnSelect().Merge(_stampCarousel->OnSetData()).Subscribe(this, [this](const StampMaster* tapped) {
        OnSelectStampIcon(tapped);
    });
    SetupModelValueChangeNotify();

    OnPress(this, _okButton, [this] { return SaveAsync(); });
    OnPress(this, _resetButton, [this] { return ResetAsync(); });
    _removeButton->OnClick.Add(this, [this] { _model->RemoveFavoriteStamp(); });
    ButtonInteractableChange();
    return DisableTransitionSceneBase::InitializeAsync();
}

void StampFavoritePresenter::SetupModelValueChangeNotify()
{
    _model->SelectedStamp().Skip(1).Subscribe(this, [this](const StampMaster* selected) {
        SoundPlayer::SE().Play(OutgameSE::OK);
        _favoriteStamps->Select(selected);
        _stampCarousel->SelectData(_model->HasFavoriteSelected() ? nullptr : selected);
        ButtonInteractableChange();
    });
    _model->OnReplace().Subscribe(this, [this](int slot) {
        _favoriteStamps->SetData(_model->FavoriteStamps()[slot], slot);
        _stampCarousel->SetFavoriteSettingStamps(_model->FavoriteStamps());
        ButtonInteractableChange();
    });
    _model->Category.SelectedCategory().Subscribe(this, [this] {
        _stampCarousel->SetData(_model->Pages());
        _stampCarousel->SetFavoriteSettingStamps(_model->FavoriteStamps());
        _model->DeselectPageStamp();
    });
}

void StampFavoritePresenter::OnSelectStampIcon(const StampMaster* tapped)
{
    _model->Tap(tapped);
    SoundPlayer::PlayStamp(_model->SelectedStamp().Get());
}

void StampFavoritePresenter::ButtonInteractableChange()
{
    _removeButton->SetInteractable(_model->CanRemove());
    _resetButton->SetInteractable(_model->CanReset());
}

Task<> StampFavoritePresenter::ResetAsync()
{
    if (co_await Popup(CommonTextType::Reset).ShowOkCancelPopupAsync(CommonTextType::SetFavoriteStampsConfirm))
        _model->Reset();
}

Task<> StampFavoritePresenter::SaveAsync()
{
    const std::vector<int> ids = _model->FavoriteIds();
    if (!co_await UnlessRefused(ApiClient::Create<Shared::Services::IUserService>().EditFavoriteStampsAsync(ids)))
        co_return;
    Player::Data->FavoriteStamps = ids;
    BackButtonModule::CheckAndBack();
}
