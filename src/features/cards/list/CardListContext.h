#pragma once

#include "ui/cards/CardIcon.h"

// The settings that a screen gives to its list of cards. The list also keeps its own state here, such as the scroll
// position, for when the player comes back to the screen.
struct CardListContext {
    using Test = std::function<bool(const Shared::Objects::Card&)>;

    CardIcon::Settings IconSettings; // the list sets ParameterType to the value by which it is sorted
    Test IsSelectable = [](const Shared::Objects::Card&) { return true; };
    // An event bonus, or null. Cards that get this bonus have a shining effect.
    const ::EventSpecificBonusMaster* EventSpecificBonusMaster = nullptr;
    std::shared_ptr<Shared::Objects::Card> SelectingCard;
    std::string TextWithoutCards; // shown when there are no cards at all, even without filters
    float ScrollPosition = 0;
    // When this filter is set, the list shows only the cards that the filter accepts. The list then also has a toggle.
    // The filter can read the state of the toggle from SpecificToggle.
    Test SpecificFilter;
    bool SpecificToggle = false;
};
