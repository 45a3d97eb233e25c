#include "features/club/customize/ClubCustomizePresenter.h"

#include "app/header/BackButtonModule.h"
#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "app/tutorial/TutorialManager.h"
#include "app/tutorial/TutorialNavigator.h"
#include "assets/sound/SoundPlayer.h"
#include "core/Places.h"
#include "engine/graphics/world/Camera.h"
#include "engine/tasks/Waits.h"
#include "features/club/customize/ClubCustomizeDeckPowerView.h"
#include "features/club/customize/ClubCustomizeItemListView.h"
#include "features/club/customize/ClubCustomizeRecommendPopUp.h"
#include "features/club/customize/ClubDecks.h"
#include "features/club/items/ClubItemDetailPopUp.h"
#include "features/club/items/ClubItemListPopUp.h"
#include "features/club/stage/ClubBackgroundModule.h"
#include "framework/appbase/ConfirmLoss.h"
#include "framework/appbase/Popup.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/DebugStarterBase.h"
#include "shared/Player.h"
#include "shared/helpers/StringExtensions.h"
#include "ui/effects/TextureExtensions.h"

using Orvel::Extensions::UnableRichText;

REGISTER_COMPONENT(ClubCustomizePresenter, ClubEditSceneBase);

Task<> ClubCustomizePresenter::OpenAsync(bool editEffectDeck)
{
    return SceneManager::LoadSceneAsync<ClubCustomizePresenter>(
        [editEffectDeck](auto screen) { return screen->InitializeAsync(editEffectDeck); });
}

Task<> ClubCustomizePresenter::InitializeAsync(bool editEffectDeck)
{
    using enum ClubCustomizeModel::Purpose;
    co_await TutorialManager::OnLoadClubTutorialScene();
    _titleHeaderModule->UpdateData(CommonTextType::Club, CommonTextType::Customize);
    _model = std::make_shared<ClubCustomizeModel>(editEffectDeck ? EffectDeck : VisualDeck);
    if (TutorialManager::IsTutorial())
        _model->SelectedSpot.Set(_model->SpotToFill());
    ClubDeck& deck = _model->CurrentDeck();
    // ValidItemIds() also removes from the deck all items whose term has ended. Without this call, the stage would
    // show these items, although the item list removes them from the deck a little later.
    deck.ValidItemIds();
    _deckNameText->SetText(Format(CommonTextType::UnderEditing, UnableRichText(deck.Name)));

    _backgroundModule = co_await ClubBackgroundModule::GetInstanceAsync();
    co_await _backgroundModule->SetAsync({}, Player::Data->GetClub(deck.DeckId), ClubCharacter::SDPose::Normal, true);

    _itemList->Initialize(_model);
    _itemList->OnSelected().Subscribe(this, [this](const auto& item) { TapItemAsync(item).Forget(); });
    _model->SelectedSpot.Subscribe(this, [this](const ClubItemSpotMaster*) {
        _itemList->UpdateView();
        PlayEffectSelectedSpotAsync().Forget();
    });
    ClubItemDetailPopUp::OnUpdate().Subscribe(this, [this] { ShowChange(); });
    ListenToButtons();
    _deckPowerView->Render(deck);
}

void ClubCustomizePresenter::ListenToButtons()
{
    OnPress(this, _itemListButton, [this] { return ClubItemListPopUp::OpenAsync(_model->CurrentDeck().DeckId); });
    OnPress(this, _recommendButton, [this] { return RecommendAsync(); });
    OnPress(this, _resetButton, [this] { return ResetAsync(); });
    OnPress(this, _toggleFormationButton, [] { return ClubDecks::ToggleFormationAsync(); });
    OnPress(this, _hideUIButton, [this] { return _backgroundModule->CheckClubAsync(); });
    OnPress(this, _liveViewButton, [this] { return ShowLiveViewAsync(); });
}

Task<> ClubCustomizePresenter::FinishOpenAsync()
{
    if (TutorialManager::IsTutorial()) {
        co_await TutorialManager::PlayAdvAsync(TutorialAdvSubId::StartClubClubCustomize);
        _tutorialNavigator = TutorialNavigator::Show({}, GetText(CommonTextType::PleaseSetClubItems));
    }
    co_await ClubEditSceneBase::FinishOpenAsync();
}

Task<> ClubCustomizePresenter::SaveAsync(ClubDeck deck)
{
    co_await ClubDecks::SaveAsync(std::move(deck));
    if (!TutorialManager::IsTutorial())
        co_return;
    TutorialManager::UpdatePhase(Shared::Objects::TutorialPhase::FinishCustomize);
    _backButtonModule->SetInteractable(true);
    if (_tutorialNavigator)
        _tutorialNavigator->SetButton(_backButtonModule->GetButton(), TutorialNavigator::DefaultMargin, false, false);
}

// Places the item on the selected spot, or removes it if it is there already. If the player does not own the item,
// opens its details instead, where the player can buy it.
Task<> ClubCustomizePresenter::TapItemAsync(ClubCustomizeModel::Item item)
{
    if (item->Level == 0)
        co_return co_await OpenPopupAsync<ClubItemDetailPopUp>(item);

    const int spotId = _model->SelectedSpot.Get()->Id;
    const bool isRemoved = _model->SelectedSpotCurrentItemId() == item->Id;
    ClubDeck deck = _model->CurrentDeck();
    if (isRemoved)
        deck.ItemIds.erase(spotId);
    else
        deck.ItemIds.insert_or_assign(spotId, item->Id);
    SoundPlayer::SE().Play(isRemoved ? OutgameSE::ClubItemRemove : OutgameSE::ClubItemAdd);

    co_await SaveAsync(std::move(deck));
    ShowChange();
    if (isRemoved)
        _backgroundModule->Remove(spotId);
    else
        co_await _backgroundModule->AddAsync(spotId, item, true);
    TakeThumbnailAsync().RunInBackground();
}

Task<> ClubCustomizePresenter::ResetAsync()
{
    using enum CommonTextType;
    const std::string name = fmt::format("<color=#d932d9>{}</color>", UnableRichText(_model->CurrentDeck().Name));
    if (!co_await ConfirmLossAsync(InitializationConfirm, Format(ClubDeckInitializeConfirm, name)))
        co_return;

    ClubDeck deck = _model->CurrentDeck();
    deck.ItemIds.clear();
    co_await SaveAsync(std::move(deck));
    ShowChange();
    for (const ClubItemSpotMaster* spot : ClubItemSpotMaster::GetList())
        _backgroundModule->Remove(spot->Id);
    TakeThumbnailAsync().RunInBackground();
    co_await Popup(InitializationComplete).ShowOkPopupAsync(Format(ClubDeckInitialized, name));
}

Task<> ClubCustomizePresenter::RecommendAsync()
{
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<ClubCustomizeRecommendPopUp>();
    const std::optional<ClubItemPriorities> priorities = co_await popup->ChooseAsync();
    if (!priorities)
        co_return;

    ClubDeck deck = _model->CurrentDeck();
    ClubItemRecommender::Calculate(Player::Data->MainDeckMainCards(), deck.ItemIds, *priorities,
                                   /*withEnded*/ false);
    co_await SaveAsync(deck);
    ShowChange();
    co_await _backgroundModule->SetAsync({}, Player::Data->GetClub(deck.DeckId), ClubCharacter::SDPose::Normal, false);
    TakeThumbnailAsync().RunInBackground();
}

Task<> ClubCustomizePresenter::ShowLiveViewAsync()
{
    co_await _backgroundModule->CheckClubAsync(ClubCamera());
    co_await PlayEffectSelectedSpotAsync();
}

void ClubCustomizePresenter::ShowChange()
{
    _deckPowerView->Render(_model->CurrentDeck());
    _itemList->UpdateViews();
}

// Takes a picture of this club deck, for the list of club decks.
Task<> ClubCustomizePresenter::TakeThumbnailAsync()
{
    constexpr int Width = 480, Height = 270;
    const std::filesystem::path file = Places::Persistent() / _model->CurrentDeck().ThumbnailFilePath();
    co_await NextFrame();
    const auto picture = std::make_shared<RenderTexture>(Width, Height);
    _thumbnailCamera->SetTarget(picture);
    _thumbnailCamera->Render();
    TextureExtensions::SaveFile(*TextureExtensions::ToTexture2D(*picture), file);
}

namespace {

Task<> EditVisualDeckAsync(Ref<ClubCustomizePresenter> screen)
{
    return screen->InitializeAsync(false);
}

const SceneLink clubCustomizeLink("ClubCustomize", [](const LinkItems&) {
    return SceneLink::With<ClubCustomizePresenter>(EditVisualDeckAsync);
});

class ClubCustomizeDebugStarter : public DebugStarterBase<ClubCustomizePresenter> {
    Task<> InitializeAsync(Ref<ClubCustomizePresenter> screen) override { return EditVisualDeckAsync(screen); }
};

} // namespace

REGISTER_COMPONENT(ClubCustomizeDebugStarter);
