#pragma once

#include "shared/objects/Card.h"

class DiffObjectContainer;
class SDCharacter;

// The steps of a card's stacking, from none to all, with its small figure on the one that it has reached.
class CardStackTrack : public Component {
public:
    // Done when the figure is there.
    Task<> ShowAsync(const Shared::Objects::Card& card);
    Task<> JumpToAsync(int stackCount);

private:
    void MarkSteps(int stackCount);
    Vector3 StandingPlace(int stackCount) const;

    // The figure and the steps have one parent.
    Wired<DiffObjectContainer[]> _cells{this, "_cells"};
    Wired<SDCharacter> _character{this, "_character"};
};
