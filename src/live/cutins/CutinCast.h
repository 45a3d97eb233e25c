#pragma once

#include "core/Random.h"
#include "master/live/LiveCutinMaster.h"

// Which cards of the deck appear in a cut-in, and which talk their characters have.
struct CutinCast {
    // The deck positions of the cards, in the order in which they appear. Two random cards come first, and the card
    // whose skill has fired comes last. When the cut-in was not caused by a skill, only the two random cards appear.
    std::vector<int> Positions;
    // A talk that these characters have together. Null when each of them says a line of their own.
    const LiveCutinMaster* Talk = nullptr;

    // The slot of the first card's line. A talk has three slots. When only two cards appear, they have the last two
    // slots.
    int FirstSlot() const { return 3 - int(Positions.size()); }

    // Chooses the cards and the talk at random. A talk with a higher LiveCutinMaster::Priority() is more likely.
    // Returns nothing when the deck has too few cards.
    static std::optional<CutinCast> Draw(const std::vector<int>& characterIds, std::optional<int> skillPosition,
                                         const std::vector<const LiveCutinMaster*>& talks, Random& random);
};
