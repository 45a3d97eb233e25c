#pragma once

#include "shared/objects/Card.h"

struct EventSpecificBonusMaster;

// The player's wishes for a deck that the game puts together.
struct DeckRecommendation {
    enum class SortOrder { Unit, Attribute, EventBonus };

    SortOrder Order = SortOrder::Unit; // which wish counts most
    int UnitId = 0;                    // 0: any
    int AttributeId = 0;               // 0: any
    CardParameterType ParameterType = CardParameterType::TotalValue;
    const EventSpecificBonusMaster* EventBonus = nullptr;

    // Returns the ids of the best of the player's cards, at most one for each character. The main members come first.
    // The support members are chosen by ParameterType alone.
    std::vector<int> CardIds() const;

private:
    int ScoreOf(const Shared::Objects::Card& card) const;
};
