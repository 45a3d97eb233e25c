#include "features/cards/favorite/FavoriteCardSelectModel.h"

#include "features/cards/ProfileCard.h"
#include "shared/Player.h"

using Shared::Objects::Card;

namespace {

int IdOrZero(const std::shared_ptr<Card>& card)
{
    return card ? card->Id : 0;
}

} // namespace

FavoriteCardSelectModel::FavoriteCardSelectModel()
{
    TakeStored();
    Context->IsSelectable = [this](const Card& card) {
        return std::ranges::count(_favoriteCards, card.Id, IdOrZero) == 0;
    };
}

void FavoriteCardSelectModel::SelectCard(std::shared_ptr<Card> card)
{
    if (const auto slot = std::exchange(_selectIndex, std::nullopt))
        _favoriteCards[*slot] = std::move(card);
    else
        Context->SelectingCard = card == Context->SelectingCard ? nullptr : std::move(card);
    _onUpdate.Emit();
}

void FavoriteCardSelectModel::SelectIndex(int slot)
{
    if (Context->SelectingCard)
        _favoriteCards.at(slot) = std::exchange(Context->SelectingCard, nullptr);
    else if (const auto other = std::exchange(_selectIndex, std::nullopt))
        std::swap(_favoriteCards.at(slot), _favoriteCards[*other]);
    else
        _selectIndex = slot;
    _onUpdate.Emit();
}

void FavoriteCardSelectModel::RemoveSelectedCard()
{
    if (const auto slot = std::exchange(_selectIndex, std::nullopt))
        _favoriteCards[*slot] = nullptr;
    _onUpdate.Emit();
}

void FavoriteCardSelectModel::TakeStored()
{
    _saveData = FavoriteCardSaveData::Load();
    IncludeMainDeck = _saveData.IncludeMainDeck();
    _favoriteCards = _saveData.GetSavedCards();
    _favoriteCards.insert(_favoriteCards.begin(), Player::FindCard(IdOrZero(Player::Data->Profile->ProfileCard)));
    _initialFavoriteCards = _favoriteCards;
}

void FavoriteCardSelectModel::FollowStored()
{
    const auto card = Player::FindCard(IdOrZero(Player::Data->Profile->ProfileCard));
    if (!IsChanged()) {
        TakeStored();
    } else if (IdOrZero(card) != IdOrZero(_initialFavoriteCards.front())) {
        for (Slots* slots : {&_favoriteCards, &_initialFavoriteCards}) {
            std::ranges::replace(*slots, card, nullptr);
            slots->front() = card;
        }
    }
    // Deselects the selected card if it is in one of the slots by now. Otherwise the player could put the same card
    // into a second slot.
    if (Context->SelectingCard && !Context->IsSelectable(*Context->SelectingCard))
        Context->SelectingCard = nullptr;
}

bool FavoriteCardSelectModel::IsChanged() const
{
    return _favoriteCards != _initialFavoriteCards || IncludeMainDeck != _saveData.IncludeMainDeck();
}

Task<> FavoriteCardSelectModel::SaveAsync()
{
    if (IdOrZero(_favoriteCards.front()) != IdOrZero(Player::Data->Profile->ProfileCard))
        co_await ChangeProfileCardAsync(_favoriteCards.front());

    std::vector<int> cardIds;
    std::ranges::transform(std::span(_favoriteCards).subspan(1), std::back_inserter(cardIds), IdOrZero);
    _saveData.Save(std::move(cardIds), IncludeMainDeck);
}
