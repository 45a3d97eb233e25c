#pragma once

#include "shared/objects/Card.h"

struct EventSpecificBonusMaster;

// What the player wants of a deck that the game puts together.
struct DeckRecommendation {
    enum class SortOrder { Unit, Attribute, EventBonus };

    SortOrder Order = SortOrder::Unit; // which wish counts most
    int UnitId = 0;                    // 0: any
    int AttributeId = 0;               // 0: any
    CardParameterType ParameterType = CardParameterType::TotalValue;
    const EventSpecificBonusMaster* EventBonus = nullptr;

    // From the player's cards, one for each character. Support members are chosen by the parameter alone.
    std::vector<int> CardIds() const;

private:
    int ScoreOf(const Shared::Objects::Card& card) const;
};
