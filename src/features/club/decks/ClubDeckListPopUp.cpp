#include "features/club/decks/ClubDeckListPopUp.h"

#include "engine/layout/CloneShown.h"
#include "features/club/customize/ClubDecks.h"
#include "features/club/decks/ClubDeckView.h"
#include "features/club/items/ClubItemListPopUp.h"
#include "shared/Player.h"
#include "ui/input/InputField.h"

REGISTER_COMPONENT(ClubDeckListPopUp, QZVPopupContentBase);

// The title of ClubItemListPopUp contains the name of the deck. The player may just have typed a new name, so the popup
// opens only when the new name has been stored.
static Task<> ShowEffectAsync(int deckId)
{
    if (co_await InputField::EndOfStoring())
        co_await ClubItemListPopUp::OpenAsync(deckId);
}

Task<> ClubDeckListPopUp::OpenAsync()
{
    SetTitle(CommonTextType::Layout);
    for (const int deckId : Player::Data->ClubDecks.Keys())
        AddView(deckId);
    ShowDecks();
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}

void ClubDeckListPopUp::AddView(int deckId)
{
    const Ref<ClubDeckView> view = CloneShown(_viewBase);
    _views.emplace_back(deckId, view);
    OnPress(this, view->SetEffectDeckButton(), [this, deckId] { return SetEffectiveAsync(deckId); });
    OnPress(this, view->ShowEffectButton(), [deckId] { return ShowEffectAsync(deckId); });
    OnPress(this, view->SetVisualDeckButton(), [this, deckId] { return SetVisualAsync(deckId); });
}

void ClubDeckListPopUp::ShowDecks()
{
    for (const auto& [deckId, view] : _views)
        view->SetData(Player::Data->ClubDecks.at(deckId));
}

Task<> ClubDeckListPopUp::SetEffectiveAsync(int deckId)
{
    co_await ClubDecks::SetEffectiveAsync(deckId);
    ShowDecks();
}

Task<> ClubDeckListPopUp::SetVisualAsync(int deckId)
{
    co_await ClubDecks::SetVisualAsync(deckId);
    _isChangedVisualDeck.Give(true);
}
