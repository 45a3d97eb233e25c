#include "features/cards/OwnedCards.h"

#include "shared/Player.h"

std::vector<std::shared_ptr<Shared::Objects::Card>> OwnedCards()
{
    std::vector<std::shared_ptr<Shared::Objects::Card>> cards;
    for (const auto& [id, card] : Player::Data->Inventory.Cards)
        cards.push_back(card);
    return cards;
}
