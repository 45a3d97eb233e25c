#include "features/navigator/FavoriteCardSaveData.h"

#include "core/Numbers.h"
#include "core/RecordTable.h"
#include "shared/Player.h"

using Shared::Objects::Card;

namespace {

std::shared_ptr<Card> OwnedCardOrNull(int id)
{
    const auto* card = Player::Data->GetCards().Find(id);
    return card ? *card : nullptr;
}

int ProfileCardId()
{
    const auto& card = Player::Data->Profile->ProfileCard;
    return card ? card->Id : 0;
}

} // namespace

std::vector<std::shared_ptr<Card>> FavoriteCardSaveData::GetSavedCards() const
{
    std::vector<std::shared_ptr<Card>> cards;
    for (std::size_t slot = 0; slot < SlotCount; ++slot) {
        const int id = At(_cardIds, slot);
        cards.push_back(id == ProfileCardId() ? nullptr : OwnedCardOrNull(id));
    }
    return cards;
}

std::vector<FavoriteCardSaveData::Candidate> FavoriteCardSaveData::GetCandidateCards() const
{
    std::vector<Candidate> candidates;
    const auto add = [&](const std::vector<int>& ids, bool useUserCloth) {
        for (const int id : ids) {
            const auto card = OwnedCardOrNull(id);
            if (card && std::ranges::count(candidates, card, &Candidate::Card) == 0)
                candidates.push_back({card, useUserCloth});
        }
    };
    add({ProfileCardId()}, false);
    add(_cardIds, false);
    if (_includeMainDeck)
        add(Player::Data->MainDeck().MainCardIds(), true);
    if (candidates.empty())
        candidates.push_back({Player::Data->MainDeckMainCards().at(0), true});
    return candidates;
}

void FavoriteCardSaveData::Save(std::vector<int> cardIds, bool includeMainDeck)
{
    cardIds.resize(SlotCount);
    // A card that is missing from the tables at present looks like an empty slot to the player. It stays stored until
    // the player puts another card there.
    for (std::size_t slot = 0; slot < SlotCount; ++slot)
        if (cardIds[slot] == 0 && !OwnedCardOrNull(At(_cardIds, slot)))
            cardIds[slot] = At(_cardIds, slot);
    _cardIds = std::move(cardIds);
    _includeMainDeck = includeMainDeck;
    SaveData::Save();
}

const RecordTable<FavoriteCardSaveData>& FavoriteCardSaveData::Describe()
{
    static const RecordTable<FavoriteCardSaveData> table{
        "FavoriteCardSaveData",
        {"_cardIds", &FavoriteCardSaveData::_cardIds},
        {"_includeMainDeck", &FavoriteCardSaveData::_includeMainDeck},
    };
    return table;
}
