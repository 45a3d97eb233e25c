#pragma once

#include "framework/savedata/SaveData.h"
#include "shared/objects/Card.h"

// The cards whose characters may appear as the navigator, in addition to the card of the player's profile.
class FavoriteCardSaveData : public Orvel::SaveData::SaveData<FavoriteCardSaveData> {
public:
    static constexpr std::size_t SlotCount = 4;

    struct Candidate {
        std::shared_ptr<Shared::Objects::Card> Card;
        // Whether the character wears the clothes that the player has chosen for them, instead of those of the card.
        // True for cards that are candidates only because they are in the main deck.
        bool UseUserCloth = false;
    };

    bool IncludeMainDeck() const { return _includeMainDeck; }
    // Returns one entry for each slot. An entry is null if the slot is empty, if the player does not have its card, or
    // if this card is now the card of the profile.
    std::vector<std::shared_ptr<Shared::Objects::Card>> GetSavedCards() const;
    // Returns all cards from which the navigator is chosen, each of them once. There is always at least one.
    std::vector<Candidate> GetCandidateCards() const;

    // `cardIds` has one id for each slot, and 0 for an empty one.
    void Save(std::vector<int> cardIds, bool includeMainDeck);

    static const RecordTable<FavoriteCardSaveData>& Describe();

private:
    std::vector<int> _cardIds = std::vector<int>(SlotCount);
    bool _includeMainDeck = true;
};
