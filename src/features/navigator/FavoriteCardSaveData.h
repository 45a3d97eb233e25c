#pragma once

#include "framework/savedata/SaveData.h"
#include "shared/objects/Card.h"

// The cards that may greet the player in the menus, beside that of the profile.
class FavoriteCardSaveData : public Orvel::SaveData::SaveData<FavoriteCardSaveData> {
public:
    static constexpr std::size_t SlotCount = 4;

    struct Candidate {
        std::shared_ptr<Shared::Objects::Card> Card;
        // Those of the main deck wear what the player has chosen for them.
        bool UseUserCloth = false;
    };

    bool IncludeMainDeck() const { return _includeMainDeck; }
    // By slot; null for one that is empty, or whose card is not the player's or has become that of the profile.
    std::vector<std::shared_ptr<Shared::Objects::Card>> GetSavedCards() const;
    // Each card once, and at least one.
    std::vector<Candidate> GetCandidateCards() const;

    // 0 is an empty slot.
    void Save(std::vector<int> cardIds, bool includeMainDeck);

    static const RecordTable<FavoriteCardSaveData>& Describe();

private:
    std::vector<int> _cardIds = std::vector<int>(SlotCount);
    bool _includeMainDeck = true;
};
