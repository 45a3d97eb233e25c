#pragma once

#include "ui/cards/CardIcon.h"

// What the screen that opens a list of cards decides about it, and what the list leaves there for the next visit.
struct CardListContext {
    using Test = std::function<bool(const Shared::Objects::Card&)>;

    CardIcon::Settings IconSettings; // its ParameterType follows the list's order
    Test IsSelectable = [](const Shared::Objects::Card&) { return true; };
    const ::EventSpecificBonusMaster* EventSpecificBonusMaster = nullptr; // what suits it shines
    std::shared_ptr<Shared::Objects::Card> SelectingCard;
    std::string TextWithoutCards; // for a list that has none even before it is narrowed
    float ScrollPosition = 0;
    Test SpecificFilter; // brings a switch with it, whose state it may ask for
    bool SpecificToggle = false;
};
