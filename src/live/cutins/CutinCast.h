#pragma once

#include "core/Random.h"
#include "master/live/LiveCutinMaster.h"

// Which cards of the deck appear in a cut-in, and which talk their characters have.
struct CutinCast {
    // Places in the deck, in the order of appearance: two cards, and then the card whose skill has fired, if there is
    // one.
    std::vector<int> Positions;
    // Null when the characters have no talk together, and each says a line of their own.
    const LiveCutinMaster* Talk = nullptr;

    // The slot of the talk that the first card takes. A talk has three slots; when only two cards appear, they take the
    // last two.
    int FirstSlot() const { return 3 - int(Positions.size()); }

    // Draws the cards and the talk at random. Talks that name more of their speakers are more likely. Returns nothing
    // when the deck has too few cards.
    static std::optional<CutinCast> Draw(const std::vector<int>& characterIds, std::optional<int> skillPosition,
                                         const std::vector<const LiveCutinMaster*>& talks, Random& random);
};
