#include "features/cards/favorite/FavoriteCardSelectPresenter.h"

#include "app/header/BackButtonModule.h"
#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "assets/sound/SoundExtensions.h"
#include "assets/sound/SoundPlayer.h"
#include "features/cards/OwnedCards.h"
#include "features/cards/favorite/FavoriteCardSelectModel.h"
#include "features/cards/list/CardListView.h"
#include "framework/appbase/ConfirmLoss.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/ui/OnPress.h"
#include "shared/Player.h"

class FavoriteCardSelectDebugStarter : public DebugStarterBase<FavoriteCardSelectPresenter> {
    Task<> AwakeAsync() override
    {
        _model = std::make_shared<FavoriteCardSelectModel>();
        return {};
    }

    Task<> InitializeAsync(Ref<FavoriteCardSelectPresenter> screen) override
    {
        screen->Initialize(_model);
        return {};
    }

    std::shared_ptr<FavoriteCardSelectModel> _model;
};

REGISTER_COMPONENT(FavoriteCardSelectPresenter, StandardSceneBase);
REGISTER_COMPONENT(FavoriteCardSelectDebugStarter);

namespace {

const SceneLink favoritesLink("FavoriteCardSelect", [](const LinkItems&) {
    return SceneLink::With<FavoriteCardSelectPresenter>(
        [model = std::make_shared<FavoriteCardSelectModel>()](auto screen) {
            screen->Initialize(model);
            return Task<>();
        });
});

} // namespace

void FavoriteCardSelectPresenter::Initialize(std::shared_ptr<FavoriteCardSelectModel> model)
{
    _model = std::move(model);
    _model->FollowStored();
    _titleHeaderModule->UpdateData(CommonTextType::Others, CommonTextType::FavoriteMemberSelect);
    _listView->Initialize(OwnedCards(), _model->Context);
    _includeMainDeckToggle->SetSilently(_model->IncludeMainDeck);
    _model->OnUpdate().Subscribe(this, [this] { Show(); });
    Show();

    SoundExtensions::AddSE(_includeMainDeckToggle->OnChanged, OutgameSE::Select).Add(this, [this](bool isOn) {
        _model->IncludeMainDeck = isOn;
    });
    SoundExtensions::AddSE(_listView->OnSelected()).Subscribe(this, [this](const auto& card) {
        _model->SelectCard(card);
    });
    for (int slot = 0; slot < _favoriteIcons.Count(); ++slot)
        SoundExtensions::AddSE(_favoriteIcons[slot]->OnClick()).Add(this, [this, slot] { _model->SelectIndex(slot); });
    OnPress(this, _removeButton, [this] { _model->RemoveSelectedCard(); });
    OnPress(this, _decideButton, [this] { return DecideAsync(); });
    _backButtonModule->OnClickInScene().Add(this, [this] { LeaveAsync().Forget(); });
}

void FavoriteCardSelectPresenter::Show()
{
    _listView->UpdateViews();
    for (int slot = 0; slot < _favoriteIcons.Count(); ++slot) {
        _favoriteIcons[slot]->SetDataAsync(_model->FavoriteCards().at(slot)).Forget();
        _favoriteIcons[slot]->SetSelectedNotationActive(slot == _model->SelectedIndex());
    }
    _removeButton->SetInteractable(_model->IsRemovable());
}

Task<> FavoriteCardSelectPresenter::DecideAsync()
{
    co_await _model->SaveAsync();
    BackButtonModule::CheckAndBack();
}

Task<> FavoriteCardSelectPresenter::LeaveAsync()
{
    const bool isChanged = _model->IsChanged();
    SoundPlayer::SE().Play(isChanged ? OutgameSE::OK : OutgameSE::Cancel);
    if (!isChanged || co_await ConfirmLossAsync("確認", CommonTextType::ReturnWithoutSavingChangesConfirm))
        BackButtonModule::CheckAndBack();
}
