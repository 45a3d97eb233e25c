#pragma once

#include "ui/cards/CardIcon.h"

// The settings that a screen gives to its list of cards. The list also keeps its own state here, such as the scroll
// position, for when the player comes back to the screen.
struct CardListContext {
    using Test = std::function<bool(const Shared::Objects::Card&)>;

    // How the icons of the cards look. The list itself sets IconSettings.ParameterType, so that each icon shows the
    // value by which the cards are sorted.
    CardIcon::Settings IconSettings;
    Test IsSelectable = [](const Shared::Objects::Card&) { return true; };
    // An event bonus, or null. Cards that get this bonus have a shining effect.
    const ::EventSpecificBonusMaster* EventSpecificBonusMaster = nullptr;
    std::shared_ptr<Shared::Objects::Card> SelectingCard;
    std::string TextWithoutCards; // shown when the list has no cards at all, but not when the filters hide all cards
    float ScrollPosition = 0;
    // An additional filter, or empty. When it is set, the list shows only the cards that the filter accepts. The list
    // then also has a toggle, whose state is stored in SpecificToggle. The filter can use this state, for example to
    // accept more cards while the toggle is on.
    Test SpecificFilter;
    bool SpecificToggle = false;
};
