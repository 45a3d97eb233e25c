#pragma once

#include "core/Record.h"
#include "shared/logic/DeckParameterDetail.h"
#include "shared/objects/IParameterCalculable.h"

struct EventMaster;
struct EventSpecificBonusMaster;
class IParameterBonusMaster;

namespace Shared::Objects {

// The cards that a player takes into a live: four main cards, then the support cards.
struct Deck {
    static constexpr int MaxDeckCount = 10;
    static constexpr int MainCardInDeckCount = 4;
    static constexpr float SupportCardParameterMultiplier = 0.25f;

    int DeckId = 0;
    std::string Name;
    std::vector<int> CardIds; // the card in each slot; 0 if the slot is empty

    static int GetMaxDeckSupportCardNum(int playerLevel);
    static int GetMaxDeckCardNum(int playerLevel);

    std::vector<int> MainCardIds() const;
    bool IsFilledMainCards() const;
    // Returns CardIds with empty slots added, up to `maxNumber` slots. Throws when there are more slots already.
    std::vector<int> GetExpandedCardIds(int maxNumber) const;

    // Returns the power of the deck. Any of the masters may be null.
    Logic::DeckParameterDetail GetParameterDetail(IParameterCalculable& data,
                                                  const EventSpecificBonusMaster* bonusMaster = nullptr,
                                                  const IParameterBonusMaster* otherBonusMaster = nullptr) const;
    Logic::DeckParameterDetail GetParameterDetail(IParameterCalculable& data, const EventMaster* eventMaster,
                                                  const IParameterBonusMaster* otherBonusMaster = nullptr) const;

    static const RecordTable<Deck>& Describe();
};

} // namespace Shared::Objects
