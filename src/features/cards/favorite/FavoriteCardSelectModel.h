#pragma once

#include "features/cards/list/CardListContext.h"
#include "features/navigator/FavoriteCardSaveData.h"

// The player's five favourite cards while they are being arranged. The first is the card on the player's profile, which
// the server stores. The other four are stored only on this device.
//
// The player may choose a card and then a slot, or a slot and then a card. Choosing two slots swaps their cards.
class FavoriteCardSelectModel : public std::enable_shared_from_this<FavoriteCardSelectModel> {
public:
    using Slots = std::vector<std::shared_ptr<Shared::Objects::Card>>; // null for an empty slot

    FavoriteCardSelectModel();
    FavoriteCardSelectModel(const FavoriteCardSelectModel&) = delete;

    const Slots& FavoriteCards() const { return _favoriteCards; }
    std::optional<int> SelectedIndex() const { return _selectIndex; }
    const Stream<>& OnUpdate() const { return _onUpdate; }

    void SelectCard(std::shared_ptr<Shared::Objects::Card> card);
    void SelectIndex(int slot);
    bool IsRemovable() const { return _selectIndex && _favoriteCards[*_selectIndex]; }
    void RemoveSelectedCard();

    // Call this when the player comes back to the screen. Copies the stored favourites into this model. But if the
    // model has unsaved changes, copies only the profile card, and only if that card was changed on another screen.
    void FollowStored();

    bool IsChanged() const;
    // When the server refuses the profile card, nothing is saved.
    Task<> SaveAsync();

    bool IncludeMainDeck;
    // The context for the list of cards. Its functions use this model, so the list must not outlive the model.
    const std::shared_ptr<CardListContext> Context = std::make_shared<CardListContext>();

private:
    void TakeStored();

    FavoriteCardSaveData _saveData;
    Slots _favoriteCards;
    Slots _initialFavoriteCards;
    std::optional<int> _selectIndex;
    Subject<> _onUpdate;
};
