#pragma once

#include "features/cards/list/CardListContext.h"
#include "features/navigator/FavoriteCardSaveData.h"

// The five favourites while the player arranges them: the profile's card, and four that stay on this device.
// A card and a slot are chosen in either order; two slots change places.
class FavoriteCardSelectModel : public std::enable_shared_from_this<FavoriteCardSelectModel> {
public:
    using Slots = std::vector<std::shared_ptr<Shared::Objects::Card>>; // null is an empty one

    FavoriteCardSelectModel();
    FavoriteCardSelectModel(const FavoriteCardSelectModel&) = delete;

    const Slots& FavoriteCards() const { return _favoriteCards; }
    std::optional<int> SelectedIndex() const { return _selectIndex; }
    const Stream<>& OnUpdate() const { return _onUpdate; }

    void SelectCard(std::shared_ptr<Shared::Objects::Card> card);
    void SelectIndex(int slot);
    bool IsRemovable() const { return _selectIndex && _favoriteCards[*_selectIndex]; }
    void RemoveSelectedCard();

    // For the way back to the screen: a profile card that was chosen meanwhile takes its place, and where the player
    // has changed nothing here, so do the other favourites.
    void FollowStored();

    bool IsChanged() const;
    // Nothing is saved when the server does not take the profile's card.
    Task<> SaveAsync();

    bool IncludeMainDeck;
    // Valid for as long as this model.
    const std::shared_ptr<CardListContext> Context = std::make_shared<CardListContext>();

private:
    void TakeStored();

    FavoriteCardSaveData _saveData;
    Slots _favoriteCards;
    Slots _initialFavoriteCards;
    std::optional<int> _selectIndex;
    Subject<> _onUpdate;
};
