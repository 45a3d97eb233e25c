#pragma once

#include "shared/objects/Card.h"

class DiffObjectContainer;
class SDCharacter;

// Shows the steps of a card's stacking, from 0 to the maximum. The character's small figure stands on the step that the
// card has reached.
class CardStackTrack : public Component {
public:
    // The task ends when the figure has been loaded.
    Task<> ShowAsync(const Shared::Objects::Card& card);
    Task<> JumpToAsync(int stackCount);

private:
    void MarkSteps(int stackCount);
    Vector3 StandingPlace(int stackCount) const;

    // The figure's x position is copied from a cell, so the figure must have the same parent node as the cells.
    Wired<DiffObjectContainer[]> _cells{this, "_cells"};
    Wired<SDCharacter> _character{this, "_character"};
};
