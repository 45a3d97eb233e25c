#include "features/club/screen/MyClubView.h"

#include "app/tutorial/TutorialNavigator.h"
#include "features/club/customize/ClubCustomizePresenter.h"
#include "features/club/customize/ClubDecks.h"
#include "features/club/decks/ClubDeckListPopUp.h"
#include "features/club/guestbook/GuestBookPresenter.h"
#include "features/club/items/ClubItemListPopUp.h"
#include "features/club/stage/ClubBackgroundModule.h"
#include "features/music/shop/MusicShopPresenter.h"
#include "features/options/sounds/LiveSEPackSaveData.h"
#include "features/options/sounds/presets/LiveSEPresetListPopup.h"
#include "framework/popup/PopupCreator.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "shared/Player.h"
#include "shared/helpers/StringExtensions.h"
#include "ui/input/InputField.h"

class ClubUpgradeItemPresenter;
using Orvel::Popup::PopupCreator::CreateAsync;

REGISTER_COMPONENT(MyClubView);

namespace {

Task<> ShowSoundPresetsAsync(ClubPresenter::Context context)
{
    const auto popup = co_await CreateAsync<LiveSEPresetListPopup>();
    popup->OnLoadScene().Subscribe(popup.Get(), [context](int) { context->IsOpenSESettingPopup = true; });
    co_await popup->ShowAsync();
}

} // namespace

void MyClubView::Initialize(Ref<ClubBackgroundModule> background, bool hasNewScoreLog, ClubPresenter::Context context)
{
    _background = background;
    _guestBookNewIcon->SetActive(hasNewScoreLog);
    _seSettingNewIcon->SetActive(LiveSEPackSaveData::Load().HasNewLiveSEPack());
    ListenToButtons(context);

    const auto& decks = Player::Data->ClubDecks.Keys();
    _deckIds.assign(decks.begin(), decks.end());
    _deckIndex.Set(IndexOfVisualDeck());
    _deckIndex.Subscribe(this, [this](int index) { ShowDeckAsync(index).Forget(); });

    if (std::exchange(context->IsOpenSESettingPopup, false))
        ReopenSoundPresetsAsync(context).Forget();
}

void MyClubView::ListenToButtons(const ClubPresenter::Context& context)
{
    const std::int64_t userId = context->OwnerId();
    OnPress(this, _guestBookButton, [userId] { return GuestBookPresenter::OpenAsync(userId); });
    OnPress(this, _shopButton, [userId] {
        return SceneManager::LoadSceneAsync<MusicShopPresenter>(
            [userId](auto shop) { return shop->InitializeAsync(userId); });
    });
    OnPress(this, _seSettingButton, [context] { return ShowSoundPresetsAsync(context); });
    OnPress(this, _clubCustomizeButton, [] { return ClubCustomizePresenter::OpenAsync(false); });
    OnPress(this, _itemListButton, [] { return ClubItemListPopUp::OpenAsync(Player::Data->ClubVisualDeckId); });
    OnPress(this, _itemUpgradeButton, [] { return SceneManager::LoadSceneAsync<ClubUpgradeItemPresenter>(); });
    OnPress(this, _layoutButton, [this] { return ChooseDeckAsync(); });
    OnPress(this, _prevArrow, [this] { _deckIndex.Set(_deckIndex.Get() - 1); }, OutgameSE::Select);
    OnPress(this, _nextArrow, [this] { _deckIndex.Set(_deckIndex.Get() + 1); }, OutgameSE::Select);
}

Task<> MyClubView::ReopenSoundPresetsAsync(ClubPresenter::Context context)
{
    co_await SceneManager::EndOfLoading(this);
    co_await ShowSoundPresetsAsync(std::move(context));
}

Task<> MyClubView::ShowDeckAsync(int index)
{
    _prevArrow->SetInteractable(index > 0);
    _nextArrow->SetInteractable(index < std::ssize(_deckIds) - 1);
    if (_deckIds.at(index) != Player::Data->ClubVisualDeckId)
        co_await ClubDecks::SetVisualAsync(_deckIds.at(index));
    ShowDeckName();
    co_await _background->SetAsync({}, {}, ClubCharacter::SDPose::Normal, true);
    _background->ToggleEffectAll([](const ClubItemObject& object) { return *object.IsAlwaysAnimate; });
}

// Opens the list of club decks. The player may rename decks there without choosing another one, so the name is always
// updated.
Task<> MyClubView::ChooseDeckAsync()
{
    const auto popup = co_await CreateAsync<ClubDeckListPopUp>();
    const bool isChanged = co_await popup->ChooseAsync();
    co_await InputField::EndOfStoring();
    ShowDeckName();
    if (!isChanged)
        co_return;
    // If the server has refused a deck that was chosen with an arrow, `_deckIndex` still has the index of that deck.
    // The player may now have chosen the same deck in the popup. Set() would then see no change, so the subscribers are
    // notified directly.
    if (_deckIndex.Get() == IndexOfVisualDeck())
        _deckIndex.Notify();
    else
        _deckIndex.Set(IndexOfVisualDeck());
}

void MyClubView::ShowDeckName()
{
    const auto& deck = Player::Data->ClubDecks.at(Player::Data->ClubVisualDeckId);
    _deckNameText->SetText(Orvel::Extensions::UnableRichText(deck.Name));
}

int MyClubView::IndexOfVisualDeck() const
{
    return static_cast<int>(std::ranges::find(_deckIds, Player::Data->ClubVisualDeckId) - _deckIds.begin());
}

void MyClubView::ShowTutorialNavigator()
{
    using enum Shared::Objects::TutorialPhase;
    if (Player::Data->TutorialPhase == FinishSetlist)
        TutorialNavigator::Show(_shopButton);
    else if (Player::Data->TutorialPhase == StartClub)
        TutorialNavigator::Show(_clubCustomizeButton);
}
